import { getCopy } from '../../copies/own-copies'
import { showErrorAlert, showSuccessAlert, withLoadingIndicator } from '../../host-bridge/alerts'
import { type BackendRequest, requestBuilder, send } from '../../host-bridge/backend-request'
import type { RequestApi } from '../../host-bridge/host-request'
import { rawPath, url } from '../../host-bridge/url'
import { formatValue, hashKey, type InferOutput, type Schema } from '../../records'
import { MutationCopies, PageErrorCopies } from '../../screen-kit/copies'
import { failureMessage } from '../../screen-kit/mutations/failure-message'
import { type FailedMutation, type Mutation, runMutation } from '../../screen-kit/mutations/mutation'
import { persistedMutations } from '../../screen-kit/mutations/persisted-mutations'
import type { Values } from '../forms/form-store'
import type { SduiPageController } from '../page/sdui-page-controller'
import { parseMethod } from '../parse-method'
import type { ActionsEvent } from './actions-event'

interface BackendRequestOptions {
  readonly api: RequestApi
  /** Case-insensitive. Unknown methods become GET. */
  readonly method: string
  readonly path: string
  /** Sent as query parameters with GET, otherwise in the body. */
  readonly values?: Values
  /** Sends PUT, PATCH and DELETE requests without a body. */
  readonly onlyPostHasBody?: boolean
  readonly headers?: Readonly<Record<string, string>>
  readonly showLoading?: boolean
  /** Runs after the error alert if the backend has rejected the request. */
  readonly onRejected?: ActionsEvent
  /** Runs instead of the error alert if the result is unknown, for example after a timeout. */
  readonly onTimeout?: ActionsEvent
}

/** Sends a request, and shows an alert if it fails. To show a success message, first `await page.untilVisible()`. */
export function sendBackendRequest<R extends Schema | undefined = undefined>(
  sdui: SduiPageController,
  options: BackendRequestOptions,
  schema?: R,
): Promise<R extends Schema ? InferOutput<R> : void> {
  const { api, path, values = {}, onlyPostHasBody = false, headers } = options
  const method = parseMethod(options.method)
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
  return sendAndShowErrors(sdui, options, request)
}

async function sendAndShowErrors<T>(
  sdui: SduiPageController,
  { path, values, showLoading, onRejected, onTimeout }: BackendRequestOptions,
  request: BackendRequest<T>,
): Promise<T> {
  const fail = async ({ state, error }: Pick<FailedMutation, 'state' | 'error'>): Promise<never> => {
    await sdui.page.untilVisible()
    if (state === 'rejected' || !onTimeout)
      showErrorAlert(failureMessage({ state, error }, getCopy(PageErrorCopies, 'errorSubtitle')))
    sdui.run(state === 'rejected' ? onRejected : onTimeout)
    throw error
  }
  if (request.method === 'get') {
    const fetch = () => send(request)
    return (showLoading ? withLoadingIndicator(fetch) : fetch()).catch(error => fail({ state: 'rejected', error }))
  }

  const { isStartedByHost, isClosing } = sdui
  const run = (mutation: Mutation<T>) => {
    const sendMutation = () => {
      if (showLoading && !isClosing) mutation.showLoading()
      return mutation.send(request)
    }
    return isStartedByHost ? runOnceAcrossReloads(mutation, [path, values], !onTimeout, sendMutation) : sendMutation()
  }
  const result = await runMutation(sdui.page, run, { runsOnClose: isClosing })
  return result.state === 'succeeded' ? result.data : fail(result)
}

/** Prevents a second payment if Android kills the WebView and the host app opens the page again. */
const runOnceAcrossReloads = <T>(
  mutation: Mutation<T>,
  input: unknown,
  /** False if the result arrives later, as a realtime event. */
  isResponseFinal: boolean,
  run: () => Promise<T>,
) =>
  persistedMutations.runOrRestore(
    mutation,
    {
      kind: 'shown page',
      input: hashText(hashKey(input)), // hashed, because it may contain confidential data
      serialize: () => (isResponseFinal ? {} : undefined), // without follow-up actions, which have already run
      lifetime: 15 * 60_000,
    },
    run,
  )

/** Returns a 64-bit hash of a text. */
function hashText(text: string) {
  let [a, b] = [0x811c9dc5, 0x1000193]
  for (let index = 0; index < text.length; index++) {
    a = Math.imul(a ^ text.charCodeAt(index), 0x1000193)
    b = Math.imul(b ^ text.charCodeAt(index), 0x85ebca6b)
  }
  return `${a >>> 0} ${b >>> 0}`
}

/** Makes a schema accept an empty response body. */
export const nullableResponse = <R extends Schema>(schema: R) => ({
  parse: (json: unknown) => (json === null ? undefined : schema.parse(json)) as InferOutput<R> | undefined,
})

export const showDoneAlert = () => void showSuccessAlert(getCopy(MutationCopies, 'done'))

function withQuery(path: string, values: Values) {
  const query = queryEntries(values).join('&')
  return query ? `${path}${path.includes('?') ? '&' : '?'}${query}` : path
}

/** Returns a URL-encoded text "key=value" for each value. */
export const queryEntries = (values: Values = {}) =>
  Object.entries(values).map(([key, value]) => url`?${key}=${formatValue(value)}`.slice(1))
