import { readJson, record, text } from '../records'

/** The backend's own word for why it refused. Only this says for sure that a request was not carried out. */
export class ApiError extends Error {
  override readonly name = 'ApiError'
  readonly finding: string

  constructor(
    readonly code: string,
    message: string,
    /** The whole of its answer. */
    readonly reply = message,
  ) {
    super(message)
    this.finding = code
  }
}

/** The host's own words on a request that failed, or what a backend says that gives no code. */
export class RequestError extends Error {
  override readonly name = 'RequestError'
  readonly finding = `a text of ${this.message.length} characters`
}

export function refusal(message: string): Error {
  try {
    const body = readJson(ApiErrorBody, message)
    return new ApiError(body.code, body.message, message)
  } catch {
    return new RequestError(message)
  }
}

class ApiErrorBody extends record('ApiErrorImpl', { code: text, message: text }) {}

/** Why a request has failed, for reports: the backend's answer as it came. */
export const reasonFor = (error: unknown) =>
  error instanceof ApiError ? error.reply : error instanceof Error ? error.message : String(error)

/**
 * What a user reads about an error: the backend's own words, else the caller's text for when something went wrong. What a
 * machine says of itself is for the log.
 */
export function wordsFor(error: unknown, otherwise: string): string {
  const message = error instanceof ApiError || error instanceof RequestError ? error.message : ''
  const said = message.replace(/\bException: /g, '').trim()
  return said === '' || soundsLikeMachine.test(said) ? otherwise : said
}
const soundsLikeMachine = /[<>{}[\]_]|::|\w(Error|Exception)\b|\b\w+\.\w+\.\w|^[a-z]\S*$|^\P{L}*$/u
