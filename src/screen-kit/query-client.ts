import { type DefaultOptions, notifyManager, QueryCache, QueryClient } from '@tanstack/react-query'
import { logError } from '../host-bridge/logger'
import { equals, hashKey } from '../records'

/**
 * The host decides about the network and the screens about retries; data stays as it is until something marks it stale.
 * An equal reply redraws nothing.
 */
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
    structuralSharing: (before, after) => (equals(before, after) ? before : after),
  },
}

// What has come is drawn at once, not after all else that waits.
notifyManager.setScheduler(queueMicrotask)

/** Whatever can't be loaded is logged, also where the request itself went well. A key may hold what nobody should read. */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions,
    queryCache: new QueryCache({ onError: error => logError('Query', error) }),
  })

/** What several pages share. */
export const sharedQueryClient = createQueryClient()
