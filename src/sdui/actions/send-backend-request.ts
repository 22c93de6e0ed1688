import { getCopy } from '../../copies/gated-copies'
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
  /** Runs when the backend has refused. */
  readonly refused?: ActionsEvent
  /** Runs when nobody knows what came of it, and is then the only word on that. */
  readonly silent?: ActionsEvent
}

/**
 * Sends a request that an action of the backend asks for. Once the page is seen, the user reads why it was refused, or that nobody
 * knows what came of it. What a good answer leads to has to wait for that, too: `await page.untilVisible()`.
 */
export function sendBackendRequest<R extends Schema | undefined = undefined>(
  sdui: SduiPageController,
  question: Question,
  reader?: R,
): Promise<R extends Schema ? InferOutput<R> : void> {
  const { api, method, path: address, values = {}, onlyPostHasBody = false, headers } = question
  const verb = parseMethod(method)
  const hasBody = onlyPostHasBody ? verb === 'post' : verb !== 'get'
  const request = requestBuilder(verb)(
    api,
    url`${rawPath(verb === 'get' ? withQuery(address, values) : address)}`,
    reader,
    {
      body: hasBody ? values : {},
      headers,
    },
  )
  return ask(sdui, question, request)
}

async function ask<T>(
  sdui: SduiPageController,
  { path: address, values, covered, refused, silent }: Question,
  request: BackendRequest<T>,
): Promise<T> {
  const fail = async ({ state, error }: Pick<FailedMutation, 'state' | 'error'>): Promise<never> => {
    await sdui.page.untilVisible()
    if (state === 'rejected' || !silent)
      showErrorAlert(failureMessage({ state, error }, getCopy(PageErrorCopies, 'errorSubtitle')))
    sdui.run(state === 'rejected' ? refused : silent)
    throw error
  }
  if (request.method === 'get') {
    const ask = () => send(request)
    return (covered ? withLoadingIndicator(ask) : ask()).catch(error => fail({ state: 'rejected', error }))
  }

  const { isStartedByHost: isNoted, isClosing } = sdui
  const run = (mutation: Mutation<T>) => {
    const place = () => {
      if (covered && !isClosing) mutation.showLoading()
      return mutation.send(request)
    }
    return isNoted ? onceShown(mutation, [address, values], !silent, place) : place()
  }
  const result = await runMutation(sdui.page, run, { runsOnClose: isClosing })
  return result.state === 'succeeded' ? result.data : fail(result)
}

/**
 * An order that a page places by being shown: it isn't sent again when the WebView has died, and the host opens the page anew. What it
 * holds may be secret, so the note only knows it again. `isEnd`: with the answer, it is done.
 */
const onceShown = <T>(mutation: Mutation<T>, wish: unknown, isEnd: boolean, run: () => Promise<T>) =>
  persistedMutations.runOnce(
    mutation,
    {
      kind: 'shown page',
      input: fingerprint(hashKey(wish)),
      serialize: () => (isEnd ? {} : undefined), // what was done before has nothing more to say
      lifetime: 15 * 60_000,
    },
    run,
  )

function fingerprint(text: string) {
  let [a, b] = [0x811c9dc5, 0x1000193]
  for (let place = 0; place < text.length; place++) {
    a = Math.imul(a ^ text.charCodeAt(place), 0x1000193)
    b = Math.imul(b ^ text.charCodeAt(place), 0x85ebca6b)
  }
  return `${a >>> 0} ${b >>> 0}`
}

/** For an answer that may be empty. */
export const nullable = <R extends Schema>(reader: R) => ({
  parse: (json: unknown) => (json === null ? undefined : reader.parse(json)) as InferOutput<R> | undefined,
})

/** What was ordered is done, and the backend has nothing to say about it. */
export const showDoneAlert = () => void showSuccessAlert(getCopy(MutationCopies, 'done'))

function withQuery(address: string, values: Values) {
  const query = queryEntries(values).join('&')
  return query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address
}

/** "key=value" for each, encoded. */
export const queryEntries = (values: Values = {}) =>
  Object.entries(values).map(([key, value]) => url`?${key}=${formatValue(value)}`.slice(1))
