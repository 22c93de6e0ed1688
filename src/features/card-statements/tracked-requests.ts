import { type BackendRequest, send } from '../../host-bridge/backend-request'
import { errorDetails } from '../../host-bridge/request-errors'
import { track } from '../../host-bridge/tracking'
import { ValidationError } from '../../records'
import { backendQuery } from '../../screen-kit/use-backend-query'

/** Sends a request. If that fails, tracks the analytics event `failureEvent`. */
export async function sendTracked<T>(request: BackendRequest<T>, failureEvent: string | undefined): Promise<T> {
  try {
    return await send(request)
  } catch (error) {
    if (failureEvent && !(error instanceof ValidationError)) track(failureEvent, { REASON: errorDetails(error) })
    throw error
  }
}

/** Returns options for `useQuery`. A new `version` refetches the same data. */
export const trackedQuery = <T>(request: BackendRequest<T>, failureEvent: string | undefined, version = 0) => ({
  queryKey: [...backendQuery(request).queryKey, version],
  queryFn: () => sendTracked(request, failureEvent),
})
