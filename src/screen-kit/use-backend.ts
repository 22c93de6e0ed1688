import { type QueryClient, useQuery } from '@tanstack/react-query'
import { type BackendRequest, requestKey, send } from '../host-bridge/backend-request'

/** A reply of the backend, asked for once for each page, or once for the app with `appQueries`. */
export const useBackend = <T>(request: BackendRequest<T>, client?: QueryClient) =>
  useQuery(backendQuery(request), client)

export const backendQuery = <T>(request: BackendRequest<T>) => ({
  queryKey: [requestKey(request)],
  queryFn: () => send(request),
})
