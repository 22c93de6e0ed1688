import {
  type InfiniteData,
  type QueryClient,
  skipToken,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query'
import { getFirstPlaceholderPage } from './placeholder-data'
import { updateQueryData } from './update-query-data'

/** Describes how to load a list from the backend page by page. */
export interface PaginatedRequest<Page, Item> {
  /** The TanStack Query key of the list. */
  readonly key: readonly unknown[]
  /** 0 or 1, depending on the backend. */
  readonly firstPageNumber: number
  /** The first page, if another request has already loaded it. */
  readonly initialPage?: Page
  readonly fetch: (pageNumber: number) => Promise<Page>
  readonly items: (page: Page) => readonly Item[]
  readonly isLastPage: (page: Page, pageNumber: number) => boolean
}

/** Creates a request for lists in the backend's usual format: `content` contains the items, and `last` is true on the last page. */
export const paginatedRequest = <Page extends { readonly content: readonly unknown[]; readonly last: boolean }>(
  request: Pick<PaginatedRequest<Page, unknown>, 'key' | 'firstPageNumber' | 'fetch'>,
): PaginatedRequest<Page, Page['content'][number]> => ({
  ...request,
  items: page => page.content,
  isLastPage: page => page.last,
})

/** Fetches page after page until an item matches the predicate, and returns this item. Doesn't use the cache. */
export async function findInPages<Page, Item>(
  { firstPageNumber, fetch, items, isLastPage }: PaginatedRequest<Page, Item>,
  predicate: (item: Item) => boolean,
): Promise<Item | undefined> {
  for (let pageNumber = firstPageNumber; ; pageNumber++) {
    const page = await fetch(pageNumber)
    const found = items(page).find(predicate)
    // Some backends don't mark the last page, so an empty page also ends the search.
    if (found || isLastPage(page, pageNumber) || items(page).length === 0) return found
  }
}

export interface PaginatedQueryResult<Page, Item> {
  /** The items of all loaded pages. */
  readonly items: readonly Item[]
  /** The first page, whose response may also contain the total number of items. */
  readonly firstPage: Page | undefined
  /** `loading` and `failed` refer to the first page, `loadingMore` and `failedMore` to a later one. */
  readonly status: 'loading' | 'loaded' | 'loadingMore' | 'failed' | 'failedMore'
  /** True while a later page loads again after a failure. */
  readonly isRetrying: boolean
  /** True if the last page has loaded. */
  readonly isComplete: boolean
  /** Loads the next page, or retries the one that has failed. */
  loadMore(): Promise<unknown>
  /** Pass this function to `Screen` for infinite scrolling. */
  onEndReached(byScrolling: boolean): void
  /** Shows a change immediately, see `updateQueryData`: `list.updatePages(page => page.with({ content: … }))`. */
  updatePages(update: (page: Page) => Page): void
  /** Discards all pages and loads the first one again. */
  reset(): Promise<void>
}

/** Loads a list page by page. Does nothing while the request is undefined. */
export function usePaginatedQuery<Page, Item>(
  request: PaginatedRequest<Page, Item> | undefined,
  client?: QueryClient,
): PaginatedQueryResult<Page, Item> {
  const queryClient = useQueryClient(client)
  const queryKey = request?.key ?? ['no list']
  const query = useInfiniteQuery(
    {
      queryKey,
      initialPageParam: request?.firstPageNumber ?? 0,
      initialData: request?.initialPage && { pages: [request.initialPage], pageParams: [request.firstPageNumber] },
      queryFn: request ? ({ pageParam }) => request.fetch(pageParam) : skipToken,
      placeholderData: getFirstPlaceholderPage<Page>(queryClient, queryKey),
      getNextPageParam: (page: Page, _, pageNumber: number) =>
        request?.isLastPage(page, pageNumber) ? undefined : pageNumber + 1,
    },
    queryClient,
  )
  const pages = query.data?.pages
  const lastPage = pages?.at(-1)
  // `query.hasNextPage` is always false for placeholder data.
  const hasNextPage = lastPage && request?.isLastPage(lastPage, query.data?.pageParams.at(-1) ?? 0) === false

  const loadMore = async () => {
    // Without `cancelRefetch: false`, a double tap would request the same page twice.
    const options = { cancelRefetch: false }
    if (query.isPlaceholderData && (await query.refetch(options)).isError) return
    if (hasNextPage) await query.fetchNextPage(options)
  }
  return {
    items: (request && pages?.flatMap(request.items)) ?? [],
    firstPage: pages?.[0],
    status: statusOf(query),
    isRetrying: query.isFetchingNextPage && query.isFetchNextPageError,
    isComplete: pages !== undefined && !hasNextPage,
    loadMore,
    onEndReached(byScrolling) {
      // Reads the cache instead of `query`, because a page may have failed since the last render.
      const state = queryClient.getQueryState<{ readonly pages: readonly Page[] }>(queryKey)
      if (state?.fetchStatus !== 'idle') return
      // Without this check, an empty page would immediately load the next one.
      const latestPage = state.data?.pages.at(-1)
      const hasNewItems = latestPage !== undefined && request?.items(latestPage).length !== 0
      if (byScrolling || (state.status === 'success' && hasNewItems)) void loadMore()
    },
    updatePages: update =>
      updateQueryData<InfiniteData<Page>>(
        queryClient,
        { queryKey },
        data => data && { ...data, pages: data.pages.map(update) },
      ),
    reset: () => queryClient.resetQueries({ queryKey }),
  }
}

function statusOf(query: UseInfiniteQueryResult): PaginatedQueryResult<unknown, unknown>['status'] {
  if (query.data === undefined) return query.isError ? 'failed' : 'loading'
  if (query.isFetchingNextPage) return 'loadingMore'
  return query.isFetchNextPageError ? 'failedMore' : 'loaded'
}
