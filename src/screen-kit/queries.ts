import { type DefaultOptions, QueryClient } from '@tanstack/react-query'
import { equals } from '../records'

/**
 * The host decides about the network and the screens about retries; data stays as it is until something marks it stale.
 * An equal reply redraws nothing.
 */
export const queryDefaults: { defaultOptions: DefaultOptions } = {
  defaultOptions: {
    queries: {
      networkMode: 'always',
      retry: false,
      retryOnMount: false,
      staleTime: Number.POSITIVE_INFINITY,
      gcTime: Number.POSITIVE_INFINITY,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      structuralSharing: (before, after) => (equals(before, after) ? before : after),
    },
    mutations: { networkMode: 'always', retry: false, gcTime: Number.POSITIVE_INFINITY },
  },
}

/** What several pages share. */
export const appQueries = new QueryClient(queryDefaults)
