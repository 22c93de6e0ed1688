import { useQuery, useQueryClient } from '@tanstack/react-query'
import { type BackendRequest, requestKey, send } from '../host-bridge/backend-request'
import type { Page } from './navigation/page'
import { getPlaceholderData } from './placeholder-data'

interface Options {
  readonly enabled?: boolean
  /** Retries a failed request when a component with this query mounts. Default: false. */
  readonly retryOnMount?: boolean
}

/** Loads data from the backend. Components of a page that use an equal request share one response. */
export function useBackendQuery<T>(request: BackendRequest<T>, options?: Options) {
  const query = backendQuery(request)
  const placeholderData = getPlaceholderData(useQueryClient(), query.queryKey)
  return useQuery({ ...query, placeholderData: options?.enabled === false ? undefined : placeholderData, ...options })
}

export const backendQuery = <T>(request: BackendRequest<T>) => ({
  queryKey: [requestKey(request)],
  queryFn: () => send(request),
})

export const retryFailedQueries = ({ queryClient }: Page) =>
  queryClient.resetQueries({ predicate: ({ state }) => state.status === 'error' })
