import { type BackendRequest, requestKey, send } from '../../host-bridge/backend-request'
import type { PaginatedQueryResult, PaginatedRequest } from '../../screen-kit/use-paginated-query'

/** Creates a paginated request for an endpoint that numbers its pages from 1 to `totalPages`. */
export const numberedPages = <Page extends { readonly totalPages: number }, Item>(
  request: (page: number) => BackendRequest<Page>,
  items: (page: Page) => readonly Item[],
): PaginatedRequest<Page, Item> => ({
  key: [requestKey(request(1))],
  firstPageNumber: 1,
  fetch: page => send(request(page)),
  items,
  isLastPage: ({ totalPages }, number) => number >= totalPages,
})

/** Returns a scroll handler that loads the next page. After an error, it does nothing, because the list shows a retry button. */
export const loadNextPage =
  ({ onEndReached }: PaginatedQueryResult<unknown, unknown>) =>
  () =>
    onEndReached(false)
