import { getCopy } from '../../copies/gated-copies'
import { suppressTaps, suppressTapsAfterWait, tapTracker } from '../../design-system/press/tap-tracker'
import { showErrorAlert, withLoadingIndicator } from '../../host-bridge/alerts'
import { type BackendRequest, requestKey, sendWithoutTimeout } from '../../host-bridge/backend-request'
import { startTimeout, TimeoutError } from '../../host-bridge/call-host'
import { requestTimeout } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { getExitCount, isModuleActive } from '../../host-bridge/module-state'
import type { ApiError } from '../../host-bridge/request-errors'
import { PageErrorCopies } from '../copies'
import type { Emitter } from '../navigation/emitter'
import type { Page } from '../navigation/page'
import { dataChanged } from './data-changed'
import { failureMessage } from './failure-message'
import { hadNoEffect, NotSentError, UnconfirmedError } from './mutation-errors'
import { reloadBlockers } from './reload-blockers'
import { unconfirmedKeys } from './unconfirmed-keys'

/**
 * The result of a payment, a loan, a changed setting, or any other request that changes data.
 *
 * - `succeeded`: the backend has executed it.
 * - `rejected`: the backend returned an error, or the request was never sent. Nothing has changed.
 * - `unknown`: the request failed, timed out, or got an invalid response. The backend may have executed it. The UI offers a retry only
 *   if `canRetry` is true, and otherwise shows the mutation as pending.
 */
export type MutationResult<T> =
  | { readonly state: 'succeeded'; readonly data: T }
  | { readonly state: 'rejected'; readonly error: ApiError | NotSentError; readonly canRetry: true }
  | UnknownResult<T>

interface UnknownResult<T> {
  readonly state: 'unknown'
  readonly error: unknown
  readonly canRetry: boolean
  /** See `setPendingData`. */
  readonly data?: T
}

export type FailedMutation = Exclude<MutationResult<unknown>, { readonly state: 'succeeded' }>

export interface MutationOptions<T = never> {
  /** Sending the request twice has the same effect as once: it carries an idempotency key, or sets a fixed value. */
  readonly idempotent?: boolean
  /** Milliseconds for the whole mutation. By default, each request has its own timeout. */
  readonly timeout?: number
  /** Sent unless the mutation is rejected, so that pages refetch the changed data. */
  readonly invalidates?: Emitter
  /** For a mutation that runs while its page closes. The request is sent although the page is closed, and the result isn't shown. */
  readonly runsOnClose?: boolean
  /** Called if the page closes before the user has seen the data, to show it elsewhere. By default, polling stops when the page closes. */
  readonly onSuccessAfterClose?: (data: T) => unknown
}

/** Runs a mutation outside React; components use `useMutation`. The returned promise never rejects. */
export async function runMutation<T>(
  page: Page,
  run: (mutation: Mutation<T>) => Promise<T>,
  options: MutationOptions<T> = {},
): Promise<MutationResult<T>> {
  const mutation = new Mutation<T>(page, options)
  const { intent } = tapTracker
  refetchChangedData(mutation, options)
  reportUnseenResult(mutation)

  const result = await mutation.execute(run)
  if (page.isCurrent) suppressTapsAfterWait(intent)
  return result
}

function refetchChangedData<T>(mutation: Mutation<T>, { invalidates }: MutationOptions<T>) {
  mutation.onResult(({ state }) => {
    if (state === 'rejected' || !mutation.hasEffect) return
    if (state === 'succeeded') invalidates?.emit()
    else invalidates?.emitRepeatedly()
    dataChanged.emit(mutation.page)
  })
}

/** If the page closes before the user has seen the result, reports it in an alert of the host or with `onSuccessAfterClose`. */
function reportUnseenResult<T>(mutation: Mutation<T>) {
  const { page } = mutation
  let unseen: MutationResult<T> | undefined
  const markAsSeen = () => {
    unseen = undefined
    reloadBlockers.delete(mutation)
  }
  reloadBlockers.add(mutation)
  mutation.onResult(result => {
    unseen = result
    page.untilVisible().then(markAsSeen)
    page.onClose(() => {
      if (unseen) mutation.reportAfterClose(unseen)
      markAsSeen()
    })
  })
}

/** A running mutation, as passed to the function that executes it. */
export class Mutation<T> {
  isSent = false
  /** Set it to false if the backend confirms that no data has changed. */
  hasEffect = true
  /** An earlier attempt may have been executed. The result is then `unknown` even if this attempt is rejected. */
  isUnconfirmedRetry = false
  /** Another page shows the result as well, so it isn't reported when this one closes. */
  isShownOnOtherPage = false
  private readonly exitCountAtStart = getExitCount()
  private readonly requestKeys: string[] = []
  private pendingData?: T
  private readonly listeners: ((result: MutationResult<T>) => void)[] = []
  /** The first result. After a timeout this is `unknown`, and a later one only reaches `onResult`. */
  readonly result = new Promise<MutationResult<T>>(resolve => this.onResult(resolve))

  constructor(
    readonly page: Page,
    private readonly options: MutationOptions<T>,
  ) {}

  /** Whether the page is closed and nothing else would show the result, so that polling can stop. */
  get isAbandoned() {
    return this.page.closed && !this.options.onSuccessAfterClose
  }

  /** Sends a request, unless the user has left the page or the module since the mutation started. */
  send<Data>(request: BackendRequest<Data>): Promise<Data> {
    let cancelTimeout = () => {}
    const response = sendWithoutTimeout(request, () => {
      if (!this.options.runsOnClose && (this.page.closed || this.hasUserLeft)) throw new NotSentError()
      const key = requestKey(request)
      this.isSent = true
      this.isUnconfirmedRetry ||= this.options.idempotent === true && unconfirmedKeys.has(key)
      this.requestKeys.push(key)
      if (!this.hasOwnTimeout) cancelTimeout = startTimeout(requestTimeout, this.timeOut)
    })
    return response.finally(() => cancelTimeout())
  }
  private get hasUserLeft() {
    return !isModuleActive() || this.exitCountAtStart !== getExitCount()
  }

  /** Sets the data of an `unknown` result, such as a pending payment. `timeout` replaces the current timeout, in milliseconds. */
  setPendingData(data: T | undefined, timeout?: number) {
    this.pendingData = data
    if (timeout !== undefined) this.restartTimeout(timeout)
  }

  /** Shows the host's loading indicator until there is a result or another page becomes visible. */
  showLoading() {
    void withLoadingIndicator(() => Promise.race([this.result, this.page.untilHidden()]))
  }

  /** Subscribes to results. After a timeout there can be two: `unknown`, and later the real one. */
  onResult(listener: (result: MutationResult<T>) => void) {
    this.listeners.push(listener)
  }
  private publish(result: MutationResult<T>) {
    for (const listener of this.listeners) listener(result)
    return result
  }

  /** Only for `runMutation`. */
  reportAfterClose(result: MutationResult<T>) {
    if (this.isShownOnOtherPage || this.options.runsOnClose) return
    if (result.state === 'succeeded') this.options.onSuccessAfterClose?.(result.data)
    else if (this.isSent && isModuleActive())
      showErrorAlert(failureMessage(result, getCopy(PageErrorCopies, 'errorSubtitle')))
  }

  /** Only for `runMutation`. */
  async execute(run: (mutation: Mutation<T>) => Promise<T>): Promise<MutationResult<T>> {
    const timeout = new Promise<never>((_, reject) => {
      this.timeOut = () => reject(new TimeoutError('The mutation has timed out'))
    })
    if (this.options.timeout) this.restartTimeout(this.options.timeout)
    const running = run(this).then(this.succeed, this.fail)
    running.then(() => this.cancelTimeout())
    try {
      return this.publish(await Promise.race([running, timeout]))
    } catch (error) {
      running.then(lateResult => {
        if (lateResult.state === 'unknown') return
        if (this.page.isCurrent) suppressTaps() // the late result may replace what the user is about to tap
        this.publish(lateResult)
      })
      return this.publish(this.fail(error))
    }
  }

  private restartTimeout(milliseconds: number) {
    this.hasOwnTimeout = true
    this.cancelTimeout()
    this.cancelTimeout = startTimeout(milliseconds, this.timeOut)
  }
  private hasOwnTimeout = false
  private cancelTimeout = () => {}
  private timeOut = () => {}

  private readonly succeed = (data: T): MutationResult<T> => {
    this.markAsConfirmed()
    return { state: 'succeeded', data }
  }

  private readonly fail = (error: unknown): MutationResult<T> => {
    logError(`Mutation on ${this.page.options.routeName}`, error)
    const rejection = this.rejectionFor(error)
    if (rejection && !this.isUnconfirmedRetry) {
      this.markAsConfirmed()
      return { state: 'rejected', error: rejection, canRetry: true }
    }
    for (const key of this.requestKeys) unconfirmedKeys.add(key)
    const canRetry = this.options.idempotent === true && !(error instanceof UnconfirmedError)
    return { state: 'unknown', error, canRetry, data: this.pendingData }
  }

  private rejectionFor(error: unknown) {
    if (hadNoEffect(error)) return error
    if (this.isSent || error instanceof UnconfirmedError) return undefined
    return new NotSentError('The mutation failed before it sent a request', { cause: error })
  }

  private markAsConfirmed() {
    for (const key of this.requestKeys) unconfirmedKeys.delete(key)
  }
}
