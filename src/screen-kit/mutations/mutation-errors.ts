import { ApiError } from '../../host-bridge/request-errors'

/** The request was never sent, so nothing has changed. */
export class NotSentError extends Error {
  override readonly name: string = 'NotSentError'
}

/** The backend accepted the request, but its result will never be known. Even an idempotent mutation can't be retried then. */
export class UnconfirmedError extends Error {
  override readonly name = 'UnconfirmedError'
}

/** Whether the backend has certainly not executed the request. After any other error, it may have. */
export const hadNoEffect = (error: unknown): error is ApiError | NotSentError =>
  error instanceof ApiError || error instanceof NotSentError
