import { type DefaultOptions, notifyManager, QueryCache, QueryClient } from '@tanstack/react-query'
import { logError } from '../host-bridge/logger'
import { equals, hashKey } from '../records'

/** Data is only refetched after an explicit invalidation. The host handles the network, and the user starts retries. */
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

// Renders new data immediately. By default, TanStack Query waits for a timeout of 0 ms, which is late on a busy device.
notifyManager.setScheduler(queueMicrotask)

/** Failed queries are logged without their key, which may contain confidential values. */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions,
    queryCache: new QueryCache({ onError: error => logError('Query', error) }),
  })

/** For data that several pages share. Each page also has its own client. */
export const sharedQueryClient = createQueryClient()
