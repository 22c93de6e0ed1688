import { dictionary, hashKey, type InferOutput, parseJson, type Schema, stringifyJson, unknown } from '../records'
import { callHost } from './call-host'
import { hostCalls } from './host-calls'
import { HostRequest, type RequestApi, type RequestMethod } from './host-request'
import { currentCountry } from './session'

/**
 * Describes a backend request. To execute the request, pass it to `send` or to a query.
 *
 *     export const userAccounts = () =>
 *       get('zeltoPay', ({ country }) => url`banking-accounts/accounts-basics/device/${country}/user/accounts`, array(nested(UserAccount)))
 */
export interface BackendRequest<T> {
  readonly method: RequestMethod
  readonly api: RequestApi
  readonly path: RequestPath
  readonly schema: Schema | undefined
  readonly body: Readonly<Record<string, unknown>>
  readonly headers: Readonly<Record<string, string>>
  /** Always undefined. Lets TypeScript infer the type of the response. */
  readonly response?: T
}

/** A path, or a function that builds it from the user's country when the request is sent. */
type RequestPath = string | ((context: { readonly country: string }) => string)

/** Returns the path for `country`. If `country` is undefined, the user's country is used when the request is sent. */
export const pathForCountry = (country: string | undefined, path: (country: string) => string): RequestPath =>
  country ? path(country) : context => path(context.country)

interface RequestOptions {
  readonly body?: object
  readonly headers?: Readonly<Record<string, string>>
}

export const requestBuilder =
  (method: RequestMethod) =>
  <R extends Schema | undefined = undefined>(
    api: RequestApi,
    path: RequestPath,
    schema?: R,
    { body = {}, headers = {} }: RequestOptions = {},
  ): BackendRequest<R extends Schema ? InferOutput<R> : void> => ({
    method,
    api,
    path,
    schema,
    body: parseJson(dictionary(unknown), stringifyJson(body)), // converts records to their JSON format
    headers,
  })

export const get = requestBuilder('get')
export const post = requestBuilder('post')
export const put = requestBuilder('put')
export const patch = requestBuilder('patch')

/** Throws an `ApiError` if the backend has rejected the request. After any other error, the backend may have executed it. */
export const send = <T>(request: BackendRequest<T>): Promise<T> => sendAndParse(request, parserFor(request))

/** Like `send`, but without a timeout. `beforeSend` can throw an error to cancel the request. */
export const sendWithoutTimeout = <T>(request: BackendRequest<T>, beforeSend: () => void): Promise<T> =>
  sendAndParse(request, parserFor(request), { timeout: undefined }, beforeSend)

const parserFor =
  <T>({ schema }: BackendRequest<T>) =>
  (body: string) =>
    (schema && parseJson(schema, body)) as T // `BackendRequest` ties T to its schema

/** Like `send`, but resolves to the response body as text. */
export const sendForText = (request: BackendRequest<unknown>): Promise<string> => sendAndParse(request, body => body)

async function sendAndParse<T>(
  { method, api, path, body, headers }: BackendRequest<unknown>,
  parse: (body: string) => T,
  options?: { readonly timeout: undefined },
  beforeSend?: () => void,
) {
  const request = new HostRequest({
    requestMethod: method,
    requestApi: api,
    path: typeof path === 'string' ? path : path({ country: (await currentCountry()).code }),
    body,
    extraHeader: headers,
  })
  beforeSend?.()
  return callHost({ ...hostCalls.request(parse), ...options }, request)
}

/** Returns the query key of a request. Equal requests have the same key. */
export const requestKey = ({ method, api, path, body }: BackendRequest<unknown>) =>
  hashKey([method, api, typeof path === 'string' ? path : path({ country: '*' }), body])
