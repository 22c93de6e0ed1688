import {
  type QueryClient,
  skipToken,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query'

/** Describes how to load a list of the backend page by page. */
export interface PaginatedRequest<Page, Item> {
  /** The query key in the cache. */
  readonly key: readonly unknown[]
  /** The number of the first page: 0 or 1, depending on the backend. */
  readonly firstPageNumber: number
  /** The first page, if another request has already loaded it. */
  readonly initialPage?: Page
  readonly fetch: (page: number) => Promise<Page>
  readonly items: (page: Page) => readonly Item[]
  readonly isLastPage: (page: Page, number: number) => boolean
}

/** Creates a request for the usual response format: `content` contains the items, and `last` is true on the last page. */
export const paginatedRequest = <Page extends { readonly content: readonly unknown[]; readonly last: boolean }>(
  request: Pick<PaginatedRequest<Page, unknown>, 'key' | 'firstPageNumber' | 'fetch'>,
): PaginatedRequest<Page, Page['content'][number]> => ({
  ...request,
  items: page => page.content,
  isLastPage: page => page.last,
})

/** Fetches page after page without the cache, and returns the first item that fulfills the condition. */
export async function findInPages<Page, Item>(
  { firstPageNumber, fetch, items, isLastPage }: PaginatedRequest<Page, Item>,
  predicate: (item: Item) => boolean,
): Promise<Item | undefined> {
  for (let number = firstPageNumber; ; number++) {
    const page = await fetch(number)
    const found = items(page).find(predicate)
    // Some backends don't mark the last page, so an empty page also ends the search.
    if (found || isLastPage(page, number) || items(page).length === 0) return found
  }
}

export interface PaginatedQueryResult<Page, Item> {
  /** The items of all loaded pages. They are preserved when a later page fails. */
  readonly items: readonly Item[]
  /** The first page, whose response may also contain the total number of items. */
  readonly firstPage: Page | undefined
  /** `failed` and `loading` are for the first page, `failedMore` and `loadingMore` for later ones. */
  readonly status: 'loading' | 'loaded' | 'loadingMore' | 'failed' | 'failedMore'
  /** True while a later page loads again after a failure. */
  readonly isRetrying: boolean
  readonly isComplete: boolean
  /** Loads the next page, or retries the one that has failed. */
  loadMore(): void
  /** Loads the next page. Pass this function to `Screen`. A failed page is retried only if the user has scrolled to the end again. */
  onEndReached(byScrolling: boolean): void
  /** Discards all pages and loads the first one again. */
  reset(): Promise<void>
}

/** Loads a list page by page. The status is `loading` as long as the request is undefined. */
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
      getNextPageParam: (page: Page, _, number: number) => (request?.isLastPage(page, number) ? undefined : number + 1),
    },
    queryClient,
  )
  const pages = query.data?.pages

  const loadMore = () => {
    // `cancelRefetch: false` prevents that a double tap requests the same page twice.
    if (query.hasNextPage) query.fetchNextPage({ cancelRefetch: false })
  }
  return {
    items: (request && pages?.flatMap(request.items)) ?? [],
    firstPage: pages?.[0],
    status: statusOf(query),
    isRetrying: query.isFetchingNextPage && query.isFetchNextPageError,
    isComplete: pages !== undefined && !query.hasNextPage,
    loadMore,
    onEndReached(byScrolling) {
      // Reads the cache, because a page may have failed since the last render.
      const state = queryClient.getQueryState<{ readonly pages: readonly Page[] }>(queryKey)
      if (state?.fetchStatus !== 'idle') return
      // After an empty page, the end of the list is still visible, and it would load page after page without any scrolling.
      const latestPage = state.data?.pages.at(-1)
      const hasNewItems = latestPage !== undefined && request?.items(latestPage).length !== 0
      if (byScrolling || (state.status === 'success' && hasNewItems)) loadMore()
    },
    reset: () => queryClient.resetQueries({ queryKey }),
  }
}

function statusOf(query: UseInfiniteQueryResult): PaginatedQueryResult<unknown, unknown>['status'] {
  if (query.data === undefined) return query.isError ? 'failed' : 'loading'
  if (query.isFetchingNextPage) return 'loadingMore'
  return query.isFetchNextPageError ? 'failedMore' : 'loaded'
}
