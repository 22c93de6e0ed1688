import { anything, keyOf, map, type Readable, type ReadBy, readJson, writeJson } from '../records'
import { callHost } from './call-host'
import { hostCalls } from './host-calls'
import { HostRequest, type RequestApi, type RequestMethod } from './host-request'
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

/** The path in a country of its own, or else in that of the phone. */
export const pathIn = (country: string | undefined, path: (country: string) => string): RequestPath =>
  country ? path(country) : place => path(place.country)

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
    body: readJson(map(anything), writeJson(body)), // a record writes itself under its wire keys
    headers,
  })

export const get = requestWith('get')
export const post = requestWith('post')
export const put = requestWith('put')
export const patch = requestWith('patch')

/** Sends a request and reads its reply. A refusal of the backend is an `ApiError`; whatever else fails, nobody knows. */
export const send = <T>(request: BackendRequest<T>): Promise<T> => ask(request, readerOf(request))

/** The same without a time limit, for who hears a late answer as well. It isn't sent where `lastLook`, called just before, fails. */
export const sendPatiently = <T>(request: BackendRequest<T>, lastLook: () => void): Promise<T> =>
  ask(request, readerOf(request), { patience: undefined }, lastLook)

const readerOf =
  <T>({ reader }: BackendRequest<T>) =>
  (body: string) =>
    (reader && readJson(reader, body)) as T // the reader gives its own values

/** The same for a reply that is kept as it came. */
export const sendForText = (request: BackendRequest<unknown>): Promise<string> => ask(request, body => body)

async function ask<T>(
  { method, api, path, body, headers }: BackendRequest<unknown>,
  read: (body: string) => T,
  limits?: { readonly patience: undefined },
  lastLook?: () => void,
) {
  const request = new HostRequest({
    requestMethod: method,
    requestApi: api,
    path: typeof path === 'string' ? path : path({ country: (await currentCountry()).code }),
    body,
    extraHeader: headers,
  })
  lastLook?.()
  return callHost({ ...hostCalls.request(read), ...limits }, request)
}

/** The same for equal requests: the key under which a query keeps the reply. */
export const requestKey = ({ method, api, path, body }: BackendRequest<unknown>) =>
  keyOf([method, api, typeof path === 'string' ? path : path({ country: '*' }), body])
