import { userReturned } from '../../host-bridge/user-returned'
import { dataChanged } from '../../screen-kit/mutations/data-changed'
import { createEmitter } from '../../screen-kit/navigation/emitter'
import type { Page } from '../../screen-kit/navigation/page'

/** Emitted to refetch all server-driven pages. */
export const sduiReload = createEmitter()

/** Refetches the page when the user returns to the module, and after every mutation, because the page may show data of any feature. */
export function refetchWhenOutdated(page: Page) {
  // After a mutation, restart the requests that are in flight, because their responses may be stale. This must subscribe before
  // `refetchOn`, which then reuses the restarted requests.
  page.onClose(
    dataChanged.subscribe(() => {
      const outdated = page.queryClient.getQueryCache().findAll({ fetchStatus: 'fetching' })
      for (const query of outdated) query.cancel({ silent: true })
      page.queryClient.refetchQueries({ predicate: query => outdated.includes(query) })
    }),
  )
  for (const source of [userReturned, sduiReload]) page.refetchOn(source)
}

/**
 * Refetches the page only if the user runs a "reload" action on it. Use this for pages that are requested with POST, because their request
 * may change data.
 */
export const refetchOnReloadAction = (page: Page) =>
  page.refetchOn({ subscribe: reload => sduiReload.subscribe(() => page.isVisible && reload()) })
