import { type BackendRequest, requestKey, send } from '../../host-bridge/backend-request'
import type { PaginatedQueryResult, PaginatedRequest } from '../../screen-kit/use-paginated-query'

/** A list of which the backend counts the pages from 1, and says how many there are. */
export const numberedPages = <Page extends { readonly totalPages: number }, Item>(
  request: (page: number) => BackendRequest<Page>,
  items: (page: Page) => readonly Item[],
): PaginatedRequest<Page, Item> => ({
  key: [requestKey(request(1))],
  firstPage: 1,
  fetch: page => send(request(page)),
  items,
  isLast: ({ totalPages }, number) => number >= totalPages,
})

/** For `Screen`: asks for the next page. One that has failed waits for the retry below the rows. */
export const loadNextPage =
  ({ onEndReached }: PaginatedQueryResult<unknown, unknown>) =>
  () =>
    onEndReached(false)
