import { useQuery } from '@tanstack/react-query'
import { type BackendRequest, requestKey, send } from '../host-bridge/backend-request'
import type { Page } from './navigation/page'

interface Options {
  /** While false, no request is sent. */
  readonly enabled?: boolean
  /** If true, a failed request is sent again when another component with this query mounts. */
  readonly retryOnMount?: boolean
}

/** Loads data from the backend. All components of a page share the response. */
export const useBackendQuery = <T>(request: BackendRequest<T>, options?: Options) =>
  useQuery({ ...backendQuery(request), ...options })

export const backendQuery = <T>(request: BackendRequest<T>) => ({
  queryKey: [requestKey(request)],
  queryFn: () => send(request),
})

/** Retries all failed queries of a page, for error views that cover several queries. */
export const retryFailedQueries = ({ queryClient }: Page) =>
  queryClient.resetQueries({ predicate: ({ state }) => state.status === 'error' })
