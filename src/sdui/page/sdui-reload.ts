import { userReturned } from '../../host-bridge/user-returned'
import { dataChanged } from '../../screen-kit/mutations/data-changed'
import { createEmitter } from '../../screen-kit/navigation/emitter'
import type { Page } from '../../screen-kit/navigation/page'

/** Emitted to refetch all server-driven pages. */
export const sduiReload = createEmitter()

/** Refetches the page when the user returns to it and after every mutation, because the backend may show data of any feature on it. */
export function refetchWhenOutdated(page: Page) {
  // Restart requests that are still running, because their responses may contain data from before the mutation. Register this
  // listener before `refetchOn`, whose refetch then waits for the restarted requests.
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
 * For pages requested with POST, which must not be refetched automatically because the request may change data. Only a reload action on the
 * page itself refetches them.
 */
export const refetchOnRequest = (page: Page) =>
  page.refetchOn({ subscribe: reload => sduiReload.subscribe(() => page.isVisible && reload()) })
