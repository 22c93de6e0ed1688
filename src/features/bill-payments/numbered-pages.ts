import { type BackendRequest, requestKey, send } from '../../host-bridge/backend-request'
import type { LoadedPages, PagedRequest } from '../../screen-kit/use-pages'

/** A list of which the backend counts the pages from 1, and says how many there are. */
export const numberedPages = <Page extends { readonly totalPages: number }, Item>(
  request: (page: number) => BackendRequest<Page>,
  items: (page: Page) => readonly Item[],
): PagedRequest<Page, Item> => ({
  key: [requestKey(request(1))],
  firstPage: 1,
  fetch: page => send(request(page)),
  items,
  isLast: ({ totalPages }, number) => number >= totalPages,
})

/** Scrolling asks for pages that haven't been asked for; one that has failed waits for the retry below the rows. */
export const nextPage = ({ status, more }: LoadedPages<unknown, unknown>) => (status === 'loaded' ? more : undefined)
