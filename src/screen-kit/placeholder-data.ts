import type { InfiniteData, QueryClient, QueryKey } from '@tanstack/react-query'
import { hashKey } from '../records'

/** The data of replaced pages, by the query client of the page that has replaced them. */
const placeholders = new WeakMap<QueryClient, ReadonlyMap<string | undefined, unknown>>()

/** Copies data from a page to the one that replaces it, which shows this data until its own has loaded. Ignores outdated data. */
export function copyPlaceholderData(from: QueryClient, to: QueryClient) {
  const queries = from.getQueryCache().findAll({ predicate: ({ state }) => !state.isInvalidated })
  placeholders.set(to, new Map(queries.map(({ queryHash, state }) => [queryHash, state.data])))
}

/** Returns the value for the option `placeholderData` of a query. */
export const getPlaceholderData = <T = never>(queryClient: QueryClient, queryKey: QueryKey) =>
  placeholders.get(queryClient)?.get(hashKey(queryKey)) as T | undefined // an equal query has returned this data

/** Like `getPlaceholderData`, for a list. Contains only the first page, because the new page loads no others. */
export function getFirstPlaceholderPage<Page>(queryClient: QueryClient, queryKey: QueryKey) {
  const data = getPlaceholderData<InfiniteData<Page, number>>(queryClient, queryKey)
  return data && { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) }
}
