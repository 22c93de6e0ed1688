import { type QueryClient, skipToken, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'

/** A list that the backend gives page by page. */
export interface PaginatedRequest<Page, Item> {
  /** The same for equal lists. */
  readonly key: readonly unknown[]
  readonly firstPage: number
  /** The first page, where it has come with something else. */
  readonly first?: Page
  readonly fetch: (page: number) => Promise<Page>
  readonly items: (page: Page) => readonly Item[]
  readonly isLast: (page: Page, number: number) => boolean
}

/** The usual form of such a list: a page brings its `content`, and says whether it is the `last`. */
export const paginatedRequest = <Page extends { readonly content: readonly unknown[]; readonly last: boolean }>(
  list: Pick<PaginatedRequest<Page, unknown>, 'key' | 'firstPage' | 'fetch'>,
): PaginatedRequest<Page, Page['content'][number]> => ({
  ...list,
  items: page => page.content,
  isLast: page => page.last,
})

/** An item of such a list as it is now, on whichever page it stands. */
export async function findInPages<Page, Item>(
  { firstPage, fetch, items, isLast }: PaginatedRequest<Page, Item>,
  isWanted: (item: Item) => boolean,
): Promise<Item | undefined> {
  for (let number = firstPage; ; number++) {
    const page = await fetch(number)
    const found = items(page).find(isWanted)
    // A page without items is the last one, too, whatever it says.
    if (found || isLast(page, number) || items(page).length === 0) return found
  }
}

export interface PaginatedQueryResult<Page, Item> {
  /** What is loaded so far. It stays when a later page fails, and the next `more` asks for that page again. */
  readonly items: readonly Item[]
  readonly first: Page | undefined
  readonly status: 'loading' | 'loaded' | 'loadingMore' | 'failed' | 'failedMore'
  /** The page that loads has failed before. */
  readonly isRetrying: boolean
  readonly isLast: boolean
  loadMore(): void
  /** For `Screen`: the same when the list comes to its end. A page that has failed waits until the user scrolls there anew. */
  onEndReached(byScrolling: boolean): void
  /** Begins anew with the first page. */
  reset(): Promise<void>
}

/** Without a list, as long as nobody knows which, it reads as loading. */
export function usePaginatedQuery<Page, Item>(
  list: PaginatedRequest<Page, Item> | undefined,
  client?: QueryClient,
): PaginatedQueryResult<Page, Item> {
  const queries = useQueryClient(client)
  const key = list?.key ?? ['no list']
  const query = useInfiniteQuery(
    {
      queryKey: key,
      initialPageParam: list?.firstPage ?? 0,
      initialData: list?.first && { pages: [list.first], pageParams: [list.firstPage] },
      queryFn: list ? ({ pageParam }) => list.fetch(pageParam) : skipToken,
      getNextPageParam: (page: Page, _, number: number) => (list?.isLast(page, number) ? undefined : number + 1),
    },
    queries,
  )
  const pages = query.data?.pages
  const status = pages
    ? query.isFetchingNextPage
      ? 'loadingMore'
      : query.isFetchNextPageError
        ? 'failedMore'
        : 'loaded'
    : query.isError
      ? 'failed'
      : 'loading'

  const more = () => {
    // Otherwise a double tap would ask for the same page twice.
    if (query.hasNextPage) query.fetchNextPage({ cancelRefetch: false })
  }
  return {
    items: (list && pages?.flatMap(list.items)) ?? [],
    first: pages?.[0],
    status,
    isRetrying: query.isFetchingNextPage && query.isFetchNextPageError,
    isLast: pages !== undefined && !query.hasNextPage,
    loadMore: more,
    onEndReached(byScrolling) {
      // As it is now: a page may have failed before anybody has drawn that it was asked for.
      const now = queries.getQueryState<{ readonly pages: readonly Page[] }>(key)
      if (now?.fetchStatus !== 'idle') return
      // Where the latest page has no rows, the list would ask on and on by itself.
      const latest = now.data?.pages.at(-1)
      const hasBroughtRows = latest !== undefined && list?.items(latest).length !== 0
      if (byScrolling || (now.status === 'success' && hasBroughtRows)) more()
    },
    reset: () => queries.resetQueries({ queryKey: key }),
  }
}
