import { userReturned } from '../../host-bridge/user-returned'
import { dataChanged } from '../../screen-kit/mutations/data-changed'
import type { Page } from '../../screen-kit/navigation/page'
import { signal } from '../../screen-kit/navigation/signal'

/** An action asks every server-driven page to load anew. */
export const sduiReload = signal()

/** What the backend describes may show anything, so after any order, and for who is back, it is read anew when it is next seen. */
export function keepUpToDate(page: Page) {
  // An answer that is still on its way doesn't know of the order, and is asked for anew; before all else, which then waits for that.
  page.onClose(
    dataChanged.listen(() => {
      const late = page.queries.getQueryCache().findAll({ fetchStatus: 'fetching' })
      for (const query of late) query.cancel({ silent: true })
      page.queries.refetchQueries({ predicate: query => late.includes(query) })
    }),
  )
  for (const source of [userReturned, sduiReload]) page.reloadOn(source)
}

/** What is described for what was filled in may be an order that is carried out with it. Only who stands before it asks for that anew. */
export const readWhenAsked = (page: Page) =>
  page.reloadOn({ listen: reload => sduiReload.listen(() => page.isCurrent && reload()) })
