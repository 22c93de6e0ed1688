import { getCopy } from '../../copies/own-copies'
import { showErrorAlert, withLoadingIndicator } from '../../host-bridge/alerts'
import { type BackendRequest, requestBuilder, requestKey, send } from '../../host-bridge/backend-request'
import type { RequestApi } from '../../host-bridge/host-request'
import { rawPath, url } from '../../host-bridge/url'
import type { InferOutput, Schema } from '../../records'
import { PageErrorCopies } from '../../screen-kit/copies'
import { failureMessage } from '../../screen-kit/mutations/failure-message'
import { type FailedMutation, type Mutation, runMutation } from '../../screen-kit/mutations/mutation'
import { PersistedMutations } from '../../screen-kit/mutations/persisted-mutations'
import type { Action } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { omitBy, type Values } from '../engine/form-store'
import { toParameter } from '../engine/to-parameter'
import { usedTokens } from '../engine/used-tokens'
import { parseMethod } from './parse-method'
import { getLabel } from './show-outcome'

interface BackendRequestOptions {
  readonly api: RequestApi
  /** Case-insensitive. Unknown methods become GET. */
  readonly method: string
  readonly path: string
  /** True if the request changes no data, even with POST. */
  readonly readOnly?: boolean
  /** Sent as query parameters with GET, otherwise in the body. */
  readonly values?: Values
  /** Sends PUT, PATCH and DELETE requests without a body. */
  readonly onlyPostHasBody?: boolean
  readonly headers?: Readonly<Record<string, string>>
  readonly showLoading?: boolean
  /** Runs after the error alert if the backend has rejected the request. */
  readonly onRejected?: Action
  /** Runs instead of the error alert if the result is unknown, for example after a timeout. */
  readonly onTimeout?: Action
}

/** Sends a request, and shows an alert if it fails. To show a success message, first `await page.untilVisible()`. */
export function sendBackendRequest<R extends Schema | undefined = undefined>(
  context: ActionContext,
  options: BackendRequestOptions,
  schema?: R,
): Promise<R extends Schema ? InferOutput<R> : void> {
  const { api, path, readOnly, values: allValues = {}, onlyPostHasBody = false, headers } = options
  const method = parseMethod(options.method)
  const values = readOnly || method === 'get' ? usedTokens.removeFrom(allValues) : allValues
  const hasBody = onlyPostHasBody ? method === 'post' : method !== 'get'
  const request = requestBuilder(method)(
    api,
    url`${rawPath(method === 'get' ? withQuery(path, values) : path)}`,
    schema,
    {
      body: hasBody ? values : {},
      headers,
    },
  )
  return sendAndShowErrors(context, options, request)
}

async function sendAndShowErrors<T>(
  context: ActionContext,
  { readOnly, showLoading, onRejected, onTimeout }: BackendRequestOptions,
  request: BackendRequest<T>,
): Promise<T> {
  const { isStartedByHost, isAbandonment, runWithoutForm } = context
  const { page } = context.sdui
  const fail = async ({ state, error }: Pick<FailedMutation, 'state' | 'error'>): Promise<never> => {
    await page.untilVisible()
    if (state === 'rejected' || !onTimeout)
      showErrorAlert(failureMessage({ state, error }, getCopy(PageErrorCopies, 'errorSubtitle')))
    runWithoutForm(state === 'rejected' ? onRejected : onTimeout)
    throw error
  }
  if (readOnly || request.method === 'get') {
    const fetch = () => send(request)
    return (showLoading ? withLoadingIndicator(fetch) : fetch()).catch(error => fail({ state: 'rejected', error }))
  }

  usedTokens.add(request.body)
  const run = (mutation: Mutation<T>) => {
    const sendMutation = () => {
      if (showLoading && !page.closed) mutation.showLoading()
      return mutation.send(request)
    }
    if (!isStartedByHost) return sendMutation()
    // The user gets a new token after a crash, but the payment is the same.
    const input = requestKey({ ...request, body: omitBy(request.body, key => key === 'soft_token') })
    // Follow-up actions aren't stored, because they have already run. With `onTimeout`, the result arrives later, as a realtime event.
    return shownPagePayments.runOrRestore(mutation, input, sendMutation, () => (onTimeout ? undefined : {}))
  }
  const result = await runMutation(page, run, { runsOnClose: isAbandonment, subject: getLabel(context) })
  return result.state === 'succeeded' ? result.data : fail(result)
}

/** Prevents a second payment if Android kills the WebView and the host opens the page again. */
export const shownPagePayments = new PersistedMutations('shown page', 15 * 60_000)

/** Makes a schema accept an empty response body. */
export const nullableResponse = <R extends Schema>(schema: R) => ({
  parse: (json: unknown) => (json === null ? undefined : schema.parse(json)) as InferOutput<R> | undefined,
})

function withQuery(path: string, values: Values) {
  const query = queryEntries(values).join('&')
  return query ? `${path}${path.includes('?') ? '&' : '?'}${query}` : path
}

/** Returns a URL-encoded text "key=value" for each value. */
export const queryEntries = (values: Values = {}) =>
  Object.entries(values).map(([key, value]) => url`?${key}=${toParameter(value)}`.slice(1))
