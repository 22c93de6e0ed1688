import { type DefaultOptions, notifyManager, type Query, QueryCache, QueryClient } from '@tanstack/react-query'
import { delay } from '../host-bridge/call-host'
import { logError } from '../host-bridge/logger'
import { equals, hashKey } from '../records'

/** Queries only refetch after an explicit invalidation, and never retry automatically: error views have a retry button. */
const defaultOptions: DefaultOptions = {
  queries: {
    networkMode: 'always',
    retry: false,
    retryOnMount: false,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    queryKeyHashFn: hashKey,
    // Returns the previous object if the new data is equal, so that components don't re-render.
    structuralSharing: (previous, next) => (equals(previous, next) ? previous : next),
  },
}

// Components re-render as soon as data arrives. By default, TanStack Query uses `setTimeout`, which is late on a busy device.
notifyManager.setScheduler(queueMicrotask)

/** Creates a query client that logs failed queries. The log doesn't contain query keys, because they may be confidential. */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions,
    queryCache: new QueryCache({
      onError(error, query) {
        logError('Query', error)
        if (query.meta?.repeatsFailedRefetch !== false) repeatFailedRefetch(query)
      },
    }),
  })

/**
 * Repeats a failed refetch for about a minute, because the page shows outdated data without an error. Ignores the next page of a list
 * (`fetchMore`), which has a retry button. Queries whose requests may change data set `meta.repeatsFailedRefetch` to false.
 */
async function repeatFailedRefetch(query: Query<unknown, unknown>) {
  const { data, fetchMeta } = query.state
  if (data === undefined || fetchMeta?.fetchMore || repeatedQueries.has(query)) return
  repeatedQueries.add(query)
  for (const seconds of [3, 5, 10, 20, 40]) {
    await delay(1000 * seconds)
    if (query.state.status !== 'error') break
    if (query.isActive()) await query.fetch(undefined, { meta: repetition }).catch(() => {}) // already logged
  }
  repeatedQueries.delete(query)
}
const repeatedQueries = new WeakSet<object>()

/** The `fetchMeta` of a repeated refetch. */
export const repetition = {}

/** Caches data that several pages share. All other data is in the query client of its page. */
export const sharedQueryClient = createQueryClient()
