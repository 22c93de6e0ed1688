import { parseJson, record, string, stringifyJson } from '../records'

/** An error response with an error code. The backend hasn't executed the request. After other errors, it may have executed it. */
export class ApiError extends Error {
  override readonly name = 'ApiError'
  readonly loggableMessage: string

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message)
    this.loggableMessage = code
  }
}

/** An error without a code, such as "No connection" or an HTML error page. The backend may have executed the request. */
export class RequestError extends Error {
  override readonly name = 'RequestError'
  readonly loggableMessage: string

  constructor(response: string) {
    // A JSON or HTML document isn't a message. It may contain confidential values, which analytics events must not contain.
    super(/^\s*[<{[]/.test(response) ? '' : response)
    this.loggableMessage = `a text of ${response.length} characters`
  }
}

export function parseRequestError(response: string): Error {
  try {
    const { code, message } = parseJson(ApiErrorBody, response)
    return new ApiError(code, message)
  } catch {
    return new RequestError(response)
  }
}

class ApiErrorBody extends record('ApiErrorImpl', { code: string, message: string }) {}

/** Returns the text for analytics events: the code and message of an `ApiError` as JSON, or the message of any other error. */
export function errorDetails(error: unknown) {
  if (error instanceof ApiError) return stringifyJson({ code: error.code, message: error.message })
  return error instanceof Error ? error.message : String(error)
}

/** Returns the original message of a failed request, or an empty string for other errors. */
export const requestErrorMessage = (error: unknown) =>
  error instanceof ApiError || error instanceof RequestError ? error.message : ''

/** Returns the backend's error message for the user, or the fallback if the message is missing or technical. */
export function errorMessage(error: unknown, fallback: string): string {
  const text = requestErrorMessage(error)
    .replace(/\bException: /g, '')
    .trim()
  return technicalTexts.some(pattern => pattern.test(text)) ? fallback : text
}

/** The backend writes its messages for users, except for these. */
const technicalTexts = [
  /^\P{L}*$/u, // without words: "", "500"
  /^(\p{Ll}|\S*(_|\d|\.\p{L}|\p{Ll}\p{Lu}))\S*$/u, // codes: "timeout", "POCKET_BLOCKED", "com.zelto.pay.LimitExceeded"
  /[{}]|^\[.*\]$/s, // JSON
  /<(!|\/?[a-z]\w*[\s/>])/i, // HTML
  /[a-z](Error|Exception)\b|::|\b([a-z]\w*\.){2,}[A-Z]\w*:/, // exceptions: "TypeError: …", "com.zelto.pay.LimitExceeded: …"
  /resolve host|end of stream|\/\d+(\.\d+){3}\b|\bE(CONN|NOTFOUND|TIMEDOUT)/, // lost connections, if the host passes on their exceptions
]
