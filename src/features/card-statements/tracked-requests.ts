import { type BackendRequest, send } from '../../host-bridge/backend-request'
import { errorDetails } from '../../host-bridge/request-errors'
import { track } from '../../host-bridge/tracking'
import { ValidationError } from '../../records'
import { backendQuery } from '../../screen-kit/use-backend-query'

/** Sends a request and reports a refusal, if there is an event for it. An answer that can't be read is none. */
export async function sendTracked<T>(request: BackendRequest<T>, refused: string | undefined): Promise<T> {
  try {
    return await send(request)
  } catch (error) {
    if (refused && !(error instanceof ValidationError)) track(refused, { REASON: errorDetails(error) })
    throw error
  }
}

/** The same as a query. Equal requests with different numbers are asked anew. */
export const trackedQuery = <T>(request: BackendRequest<T>, refused: string | undefined, number = 0) => ({
  queryKey: [...backendQuery(request).queryKey, number],
  queryFn: () => sendTracked(request, refused),
})
