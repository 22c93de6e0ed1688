import { useQuery } from '@tanstack/react-query'
import { type BackendRequest, requestKey, send } from '../host-bridge/backend-request'
import type { Page } from './navigation/page'

interface Options {
  /** Nobody asks before it is so. */
  readonly enabled?: boolean
  /** What has failed is asked for again with each component that needs it. */
  readonly retryOnMount?: boolean
}

/** A reply of the backend, asked for once for each page. */
export const useBackendQuery = <T>(request: BackendRequest<T>, options?: Options) =>
  useQuery({ ...backendQuery(request), ...options })

export const backendQuery = <T>(request: BackendRequest<T>) => ({
  queryKey: [requestKey(request)],
  queryFn: () => send(request),
})

/** Asks anew for all that has failed on a page whose parts were asked for together. */
export const retryFailedQueries = ({ queryClient }: Page) =>
  queryClient.resetQueries({ predicate: ({ state }) => state.status === 'error' })
