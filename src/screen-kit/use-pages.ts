import { type QueryClient, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'

/** A list that the backend gives page by page. */
export interface PagedRequest<Page, Item> {
  /** The same for equal lists. */
  readonly key: readonly unknown[]
  readonly firstPage: number
  readonly fetch: (page: number) => Promise<Page>
  readonly items: (page: Page) => readonly Item[]
  readonly isLast: (page: Page, number: number) => boolean
}

export interface LoadedPages<Page, Item> {
  /** What is loaded so far. It stays when a later page fails, and the next `more` asks for that page again. */
  readonly items: readonly Item[]
  readonly first: Page | undefined
  readonly status: 'loading' | 'loaded' | 'loadingMore' | 'failed' | 'failedMore'
  readonly isLast: boolean
  more(): void
  /** Begins anew with the first page. */
  reload(): Promise<void>
}

export function usePages<Page, Item>(
  { key, firstPage, fetch, items, isLast }: PagedRequest<Page, Item>,
  client?: QueryClient,
): LoadedPages<Page, Item> {
  const queries = useQueryClient(client)
  const query = useInfiniteQuery(
    {
      queryKey: key,
      initialPageParam: firstPage,
      queryFn: ({ pageParam }) => fetch(pageParam),
      getNextPageParam: (page: Page, _, number: number) => (isLast(page, number) ? undefined : number + 1),
    },
    queries,
  )
  const pages = query.data?.pages

  return {
    items: pages?.flatMap(items) ?? [],
    first: pages?.[0],
    status: pages
      ? query.isFetchingNextPage
        ? 'loadingMore'
        : query.isFetchNextPageError
          ? 'failedMore'
          : 'loaded'
      : query.isFetching
        ? 'loading'
        : 'failed',
    isLast: pages !== undefined && !query.hasNextPage,
    more: () => {
      // Otherwise a double tap would ask for the same page twice.
      if (query.hasNextPage) query.fetchNextPage({ cancelRefetch: false })
    },
    reload: () => queries.resetQueries({ queryKey: key }),
  }
}
