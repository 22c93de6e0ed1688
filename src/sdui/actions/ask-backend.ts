import { gatedText } from '../../copies/gated-copies'
import { showErrorAlert, whileLoading } from '../../host-bridge/alerts'
import { requestWith, send } from '../../host-bridge/backend-request'
import { SilenceError } from '../../host-bridge/call-host'
import { type RequestApi, RequestMethod } from '../../host-bridge/host-request'
import { ApiError, RequestError, wordsFor } from '../../host-bridge/request-errors'
import { path, url } from '../../host-bridge/url'
import { type Readable, type ReadBy, textOf } from '../../records'
import { FailureCopies } from '../../screen-kit/copies'
import { SduiRequestCopies } from '../copies'
import type { Values } from '../forms/form-store'

interface Question {
  readonly api: RequestApi
  /** In capitals or not; an unknown one gives GET. */
  readonly method: string
  readonly path: string
  /** With GET they go into the query, otherwise into the body. */
  readonly values?: Values
  /** Of all methods, POST alone sends a body. */
  readonly onlyPostHasBody?: boolean
  readonly headers?: Readonly<Record<string, string>>
  /** The host covers the module meanwhile. */
  readonly covered?: boolean
}

/** A request that an action of the backend asks for. The user reads why it was refused. */
export async function askBackend<R extends Readable | undefined = undefined>(
  { api, method, path: address, values = {}, onlyPostHasBody = false, headers, covered = false }: Question,
  reader?: R,
): Promise<R extends Readable ? ReadBy<R> : void> {
  const verb = RequestMethod.find(method.toLowerCase()) ?? 'get'
  const hasBody = onlyPostHasBody ? verb === 'post' : verb !== 'get'
  const request = requestWith(verb)(api, url`${path(verb === 'get' ? withQuery(address, values) : address)}`, reader, {
    body: hasBody ? values : {},
    headers,
  })
  try {
    return await (covered ? whileLoading(() => send(request)) : send(request))
  } catch (error) {
    const otherwise =
      verb === 'get' ? gatedText(FailureCopies, 'errorSubtitle') : gatedText(SduiRequestCopies, 'unknown')
    if ([ApiError, RequestError, SilenceError].some(kind => error instanceof kind))
      showErrorAlert(wordsFor(error, otherwise))
    throw error
  }
}

function withQuery(address: string, values: Values) {
  const query = queryOf(values).join('&')
  return query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address
}

/** "key=value" for each, encoded. */
export const queryOf = (values: Values = {}) =>
  Object.entries(values).map(([key, value]) => url`?${key}=${textOf(value)}`.slice(1))
