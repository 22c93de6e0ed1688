import { ApiError } from '../../host-bridge/request-errors'

/** Thrown if a request wasn't sent, so no data has changed. */
export class NotSentError extends Error {
  override readonly name: string = 'NotSentError'
}

/** Thrown if the backend has accepted a request but never reports its result. The mutation counts as pending and can't be retried. */
export class UnconfirmedError extends Error {
  override readonly name = 'UnconfirmedError'
}

/** True if the backend certainly hasn't executed the request. After any other error, it may have. */
export const hadNoEffect = (error: unknown): error is ApiError | NotSentError =>
  error instanceof ApiError || error instanceof NotSentError
