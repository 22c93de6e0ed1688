import { userReturned } from '../../host-bridge/user-returned'
import { dataChanged } from '../../screen-kit/mutations/data-changed'
import { createEmitter } from '../../screen-kit/navigation/emitter'
import type { Page } from '../../screen-kit/navigation/page'

/** An action asks every server-driven page to load anew. */
export const sduiReload = createEmitter()

/** What the backend describes may show anything, so after any order, and for who is back, it is read anew when it is next seen. */
export function refetchWhenOutdated(page: Page) {
  // An answer that is still on its way doesn't know of the order, and is asked for anew; before all else, which then waits for that.
  page.onClose(
    dataChanged.subscribe(() => {
      const late = page.queryClient.getQueryCache().findAll({ fetchStatus: 'fetching' })
      for (const query of late) query.cancel({ silent: true })
      page.queryClient.refetchQueries({ predicate: query => late.includes(query) })
    }),
  )
  for (const source of [userReturned, sduiReload]) page.refetchOn(source)
}

/** What is described for what was filled in may be an order that is carried out with it. Only who stands before it asks for that anew. */
export const refetchOnRequest = (page: Page) =>
  page.refetchOn({ subscribe: reload => sduiReload.subscribe(() => page.isCurrent && reload()) })
