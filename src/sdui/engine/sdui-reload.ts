import { userReturned } from '../../host-bridge/user-returned'
import { dataChanged } from '../../screen-kit/navigation/data-changed'
import { createEmitter } from '../../screen-kit/navigation/emitter'
import type { Page } from '../../screen-kit/navigation/page'

/** An event that makes all server-driven pages refetch their data. */
export const sduiReload = createEmitter()

/** Refetches the page when the user returns, and after every mutation. */
export function refetchWhenOutdated(page: Page) {
  // After a mutation, restart the requests that are in flight, because their responses may be stale.
  page.onClose(
    dataChanged.subscribe(() => {
      const outdated = page.queryClient.getQueryCache().findAll({ fetchStatus: 'fetching' })
      for (const query of outdated) query.cancel({ silent: true })
      page.queryClient.refetchQueries({ predicate: query => outdated.includes(query) })
    }),
  )
  for (const source of [userReturned, sduiReload]) page.refetchOn(source) // subscribes last, to reuse the restarted requests
}

/** Use this for pages that are requested with POST. They are refetched only on demand, because the request may change data. */
export const refetchOnReloadAction = (page: Page) =>
  page.refetchOn({ subscribe: reload => sduiReload.subscribe(() => page.isVisible && reload()) })
