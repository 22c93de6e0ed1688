import { parseJson, record, string } from '../records'

/** An error response with an error code. The backend hasn't executed the request. After other errors, it may have executed it. */
export class ApiError extends Error {
  override readonly name = 'ApiError'
  readonly loggableMessage: string

  constructor(
    readonly code: string,
    message: string,
    readonly responseBody = message,
  ) {
    super(message)
    this.loggableMessage = code
  }
}

/** An error without a code, such as "No connection" or an HTML error page. The backend may have executed the request. */
export class RequestError extends Error {
  override readonly name = 'RequestError'
  readonly loggableMessage = `a text of ${this.message.length} characters`
}

export function parseRequestError(message: string): Error {
  try {
    const body = parseJson(ApiErrorBody, message)
    return new ApiError(body.code, body.message, message)
  } catch {
    return new RequestError(message)
  }
}

class ApiErrorBody extends record('ApiErrorImpl', { code: string, message: string }) {}

/** Returns the text for analytics events: the response body of an `ApiError`, or the message of any other error. */
export const errorDetails = (error: unknown) =>
  error instanceof ApiError ? error.responseBody : error instanceof Error ? error.message : String(error)

/** Returns the original message of a failed request, or an empty string for other errors. */
export const requestErrorMessage = (error: unknown) =>
  error instanceof ApiError || error instanceof RequestError ? error.message : ''

/** Returns the backend's error message for the user, or the fallback if the message is missing or looks technical. */
export function errorMessage(error: unknown, fallback: string): string {
  const text = requestErrorMessage(error)
    .replace(/\bException: /g, '')
    .trim()
  return text === '' || looksTechnical.test(text) ? fallback : text
}
const looksTechnical = /[<>{}[\]_]|::|\w(Error|Exception)\b|\b\w+\.\w+\.\w|^[a-z]\S*$|^\P{L}*$/u
