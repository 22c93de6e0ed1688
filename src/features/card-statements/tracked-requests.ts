import { type BackendRequest, send } from '../../host-bridge/backend-request'
import { errorDetails } from '../../host-bridge/request-errors'
import { track } from '../../host-bridge/tracking'
import { ValidationError } from '../../records'
import { backendQuery } from '../../screen-kit/use-backend-query'

/** Sends a request, and tracks `failureEvent` if the request fails. */
export async function sendTracked<T>(request: BackendRequest<T>, failureEvent: string | undefined): Promise<T> {
  try {
    return await send(request)
  } catch (error) {
    if (failureEvent && !(error instanceof ValidationError)) track(failureEvent, { REASON: errorDetails(error) })
    throw error
  }
}

/** Returns options for `useQuery`. Changing the `version` triggers a refetch. */
export const trackedQuery = <T>(request: BackendRequest<T>, failureEvent: string | undefined, version = 0) => ({
  queryKey: [...backendQuery(request).queryKey, version],
  queryFn: () => sendTracked(request, failureEvent),
})
