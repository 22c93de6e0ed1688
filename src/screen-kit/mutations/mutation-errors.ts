import { ApiError } from '../../host-bridge/request-errors'

/** Thrown if a request is canceled before it is sent, for example because the user has left the page. */
export class NotSentError extends Error {
  override readonly name: string = 'NotSentError'
}

/** Thrown if the backend has accepted a request, but doesn't report its result. The mutation is then shown as pending. */
export class UnconfirmedError extends Error {
  override readonly name = 'UnconfirmedError'
}

/** True if the backend certainly hasn't executed the request. */
export const hadNoEffect = (error: unknown): error is ApiError | NotSentError =>
  error instanceof ApiError || error instanceof NotSentError
