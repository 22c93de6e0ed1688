import { keyOf, type Readable, type ReadBy, readJson, record, text } from '../records'
import { callHost } from './call-host'
import { hostCalls } from './host-calls'
import { HostRequest, type RequestApi, type RequestMethod, RequestSuccess } from './host-request'
import { currentCountry } from './session'

/**
 * A backend request as a value: which service, which path, and what reads the reply.
 *
 *     export const userAccounts = () =>
 *       get('zeltoPay', ({ country }) => url`banking-accounts/accounts-basics/device/${country}/user/accounts`, list(nested(UserAccount)))
 */
export interface BackendRequest<T> {
  readonly method: RequestMethod
  readonly api: RequestApi
  readonly path: RequestPath
  readonly reader: Readable | undefined
  readonly body: Readonly<Record<string, unknown>>
  readonly headers: Readonly<Record<string, string>>
  /** Only for the compiler. */
  readonly reply?: T
}

/** A path that holds the country asks the host for it at every request. */
type RequestPath = string | ((place: { readonly country: string }) => string)

interface Extras {
  readonly body?: object
  readonly headers?: Readonly<Record<string, string>>
}

export const requestWith =
  (method: RequestMethod) =>
  <R extends Readable | undefined = undefined>(
    api: RequestApi,
    path: RequestPath,
    reader?: R,
    { body = {}, headers = {} }: Extras = {},
  ): BackendRequest<R extends Readable ? ReadBy<R> : void> => ({
    method,
    api,
    path,
    reader,
    body: JSON.parse(JSON.stringify(body)), // a record writes itself under its wire keys
    headers,
  })

export const get = requestWith('get')
export const post = requestWith('post')
export const put = requestWith('put')
export const patch = requestWith('patch')

/** Sends a request and reads its reply. A refusal of the backend is an `ApiError` where it says so, else a plain error. */
export async function send<T>(request: BackendRequest<T>): Promise<T> {
  const reply = await sendForText(request)
  return (request.reader && readJson(request.reader, reply)) as T // the reader gives its own values
}

/** The same for a reply that is kept as it came. */
export async function sendForText({ method, api, path, body, headers }: BackendRequest<unknown>): Promise<string> {
  const result = await callHost(
    hostCalls.request,
    new HostRequest({
      requestMethod: method,
      requestApi: api,
      path: typeof path === 'string' ? path : path({ country: (await currentCountry()).code }),
      body,
      extraHeader: headers,
    }),
  )
  if (!(result instanceof RequestSuccess)) throw backendError(result.message)
  return result.result
}

/** The same for equal requests: the key under which a query keeps the reply. */
export const requestKey = ({ method, api, path, body }: BackendRequest<unknown>) =>
  keyOf([method, api, typeof path === 'string' ? path : path({ country: '*' }), body])

/** The backend's own word for why it refused. */
export class ApiError extends Error {
  override readonly name = 'ApiError'
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message)
  }
}

class ApiErrorBody extends record('ApiErrorImpl', { code: text, message: text }) {}

function backendError(message: string): Error {
  try {
    const body = readJson(ApiErrorBody, message)
    return new ApiError(body.code, body.message)
  } catch {
    return new Error(message)
  }
}
