import type { QueryClient, QueryKey } from '@tanstack/react-query'

/**
 * Changes cached data, so that components show the change immediately. `usePaginatedQuery` returns a similar function for lists.
 *
 *     updateQueryData(page.queryClient, backendQuery(pocketDetails(code)), pocket => pocket?.with({ name }))
 */
export function updateQueryData<T>(
  queryClient: QueryClient,
  { queryKey }: Query<T>,
  update: (data: T | undefined) => T | undefined,
) {
  const isFetching = queryClient.isFetching({ queryKey, exact: true }) > 0
  queryClient.setQueryData<T>(queryKey, update)
  // The response of a running request may lack the change.
  if (isFetching) void queryClient.refetchQueries({ queryKey, exact: true })
}

interface Query<T> {
  readonly queryKey: QueryKey
  readonly queryFn?: (...context: never[]) => Promise<T>
}
