import { ApiError } from '../host-bridge/request-errors'
import { NotOrderedError } from './navigation/page'

/** The backend's own no, or an order that was never sent: nothing has happened. After any other failure, nobody knows. */
export const isRefusal = (error: unknown): error is ApiError | NotOrderedError =>
  error instanceof ApiError || error instanceof NotOrderedError
