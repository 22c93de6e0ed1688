import { useQuery } from '@tanstack/react-query'
import { type BackendRequest, requestKey, send } from '../host-bridge/backend-request'
import type { Page } from './navigation/page'

interface Options {
  readonly enabled?: boolean
  /** Retries a failed request when a component with this query mounts. Default: false. */
  readonly retryOnMount?: boolean
}

/** Loads data from the backend. Components of a page that use an equal request share one response. */
export const useBackendQuery = <T>(request: BackendRequest<T>, options?: Options) =>
  useQuery({ ...backendQuery(request), ...options })

export const backendQuery = <T>(request: BackendRequest<T>) => ({
  queryKey: [requestKey(request)],
  queryFn: () => send(request),
})

export const retryFailedQueries = ({ queryClient }: Page) =>
  queryClient.resetQueries({ predicate: ({ state }) => state.status === 'error' })
