import { getCopy } from '../../copies/own-copies'
import { suppressTaps, suppressTapsAfterWait, tapTracker } from '../../design-system/press/tap-tracker'
import { joinTexts, showErrorAlert, showInfoAlert, withLoadingIndicator } from '../../host-bridge/alerts'
import { type BackendRequest, requestKey, sendWithoutTimeout } from '../../host-bridge/backend-request'
import { startTimeout, TimeoutError } from '../../host-bridge/call-host'
import { requestTimeout } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { getExitCount, isModuleActive } from '../../host-bridge/module-state'
import type { ApiError } from '../../host-bridge/request-errors'
import { MutationCopies, PageErrorCopies } from '../copies'
import { dataChanged } from '../navigation/data-changed'
import type { Emitter } from '../navigation/emitter'
import type { Page } from '../navigation/page'
import { reloadBlockers } from '../navigation/reload-blockers'
import { failureMessage } from './failure-message'
import { hadNoEffect, NotSentError, UnconfirmedError } from './mutation-errors'

/*
 * A mutation is a request that changes data, such as a payment or a saved setting. This file runs a mutation and determines its result.
 * The section "Double payments" of ARCHITECTURE.md shows what prevents a payment from being sent twice.
 */

/**
 * The result of a mutation.
 *
 * - `succeeded`: the backend has executed the mutation.
 * - `rejected`: the backend returned an error, or no request was sent. No data has changed.
 * - `unknown`: a request failed, timed out, or returned an invalid response, or the backend is still processing it. The backend may execute
 *   the mutation. If `setPendingData` was called, the UI shows it as pending. Otherwise, it offers a retry if `canRetry` is true.
 */
export type MutationResult<T> =
  | { readonly state: 'succeeded'; readonly data: T }
  | { readonly state: 'rejected'; readonly error: ApiError | NotSentError; readonly canRetry: true }
  | UnknownResult<T>

interface UnknownResult<T> {
  readonly state: 'unknown'
  readonly error: unknown
  readonly canRetry: boolean
  /** The data of the pending mutation, set by `setPendingData`. */
  readonly data?: T
  /** True if the backend has accepted the mutation, and is still processing it. */
  readonly isAccepted: boolean
}

export type FailedMutation = Exclude<MutationResult<unknown>, { readonly state: 'succeeded' }>

export interface MutationOptions<T = never> {
  /** True if sending the request twice has the same effect as once, for example because it contains an idempotency key. */
  readonly idempotent?: boolean
  /** Emits after the mutation, so that pages with this emitter in `refetchOn` refetch their data. */
  readonly invalidates?: Emitter
  /** Set this if the mutation starts while its page is closing. Its errors aren't shown. */
  readonly runsOnClose?: boolean
  /** Names the mutation, such as "Luz · $599", in the alert that reports a failure if the page closes before the user has seen it. */
  readonly subject?: string
  /** Shown in an alert if the page closes while the mutation is pending. It should contain the same advice as the page. */
  readonly pendingMessage?: string
  /** Called if the page closes before the user has seen that the mutation succeeded. */
  readonly onSuccessAfterClose?: (data: T) => unknown
  /** True for data that the user needs until leaving the page, such as a gift card code. If the host closes the page, `onSuccessAfterClose` runs. */
  readonly isNeededLater?: (data: T) => boolean
}

/** Runs a mutation outside React. Components call `usePageMutation` instead. The returned promise never rejects. */
export async function runMutation<T>(
  page: Page,
  run: (mutation: Mutation<T>) => Promise<T>,
  options: MutationOptions<T> = {},
): Promise<MutationResult<T>> {
  const mutation = new Mutation<T>(page, options)
  const { series } = tapTracker
  refetchChangedData(mutation, options)
  reportUnseenResult(mutation, options)

  const result = await mutation.execute(run)
  // Ignores taps for a moment, because the result may replace the button that the user is about to tap.
  if (page.isVisible) suppressTapsAfterWait(series)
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

/** Reports the result in an alert if the page closes before the user has seen it. */
function reportUnseenResult<T>(mutation: Mutation<T>, { isNeededLater }: MutationOptions<T>) {
  const { page } = mutation
  let latest: MutationResult<T> | undefined
  reloadBlockers.add(mutation)
  mutation.onResult(async result => {
    latest = result
    let isSeen = false
    const isNeeded = result.state === 'succeeded' && isNeededLater?.(result.data)
    page.onClose(() => {
      if (latest === result && (!isSeen || (isNeeded && page.closedByHost))) mutation.reportAfterClose(result)
      reloadBlockers.delete(mutation)
    })
    await page.untilVisible()
    isSeen = true
    if (!isNeeded) reloadBlockers.delete(mutation)
  })
}

/** A running mutation. `runMutation` passes it to the function that sends the requests. */
export class Mutation<T> {
  isSent = false
  /** Set this to false if the response shows that no data has changed, so that other pages don't refetch. */
  hasEffect = true
  /** True if an earlier attempt may have succeeded. If the backend rejects this one, the result is `unknown` instead of `rejected`. */
  isUnconfirmedRetry = false
  /** True after a response has shown that the backend is processing the mutation. */
  isAccepted = false
  /** True if another page also shows the result, so that no alert is needed. */
  isShownOnOtherPage = false
  private readonly exitCountAtStart = getExitCount()
  private readonly requestKeys: string[] = []
  private pendingData?: T
  private readonly listeners: ((result: MutationResult<T>) => void)[] = []
  /** Resolves to the first result, which may be `unknown` even if a final result arrives later. */
  readonly result = new Promise<MutationResult<T>>(resolve => this.onResult(resolve))

  constructor(
    readonly page: Page,
    private readonly options: MutationOptions<T>,
  ) {}

  /** Sends a request. Throws a `NotSentError` if the user has already left the page. */
  send<Data>(request: BackendRequest<Data>): Promise<Data> {
    let cancelTimeout = () => {}
    const response = sendWithoutTimeout(request, () => {
      if (!this.options.runsOnClose && (this.page.closed || this.hasUserLeft)) throw new NotSentError()
      const key = requestKey(request)
      this.isSent = true
      this.isUnconfirmedRetry ||= this.options.idempotent === true && unconfirmedRequests.has(key)
      this.requestKeys.push(key)
      if (!this.cancelTimeout) cancelTimeout = startTimeout(requestTimeout, this.timeOut)
    })
    return response.finally(() => cancelTimeout())
  }
  private get hasUserLeft() {
    return !isModuleActive() || this.exitCountAtStart !== getExitCount()
  }

  /**
   * Sets or restarts the timeout of the whole mutation. Without it, each request has a timeout of its own. After a timeout, the result is
   * `unknown`, but the mutation continues, and a late final result replaces the first one.
   */
  setTimeout(milliseconds: number) {
    this.cancelTimeout?.()
    this.cancelTimeout = startTimeout(milliseconds, this.timeOut)
  }
  private cancelTimeout?: () => void
  private readonly timeOut = () => {
    if (!this.hasResult) this.publish(this.fail(new TimeoutError('The mutation has timed out')))
  }

  /** Sets the data to show if the result is `unknown`, such as a pending payment. */
  setPendingData(data: T | undefined) {
    this.pendingData = data
  }

  /** Shows a pending payment immediately, for example because the backend is reviewing it. The final result replaces it. */
  showPendingData(data: T) {
    this.pendingData = data
    if (!this.hasResult) this.publish(this.unknownResult(undefined))
  }

  /** Shows the host's loading indicator until there is a result or the page is hidden. */
  showLoading() {
    void withLoadingIndicator(() => Promise.race([this.result, this.page.untilHidden()]))
  }

  /** Calls the listener with each result. There can be two: first `unknown`, for example after a timeout, then the final result. */
  onResult(listener: (result: MutationResult<T>) => void) {
    this.listeners.push(listener)
  }
  private publish(result: MutationResult<T>) {
    this.hasResult = true
    for (const listener of this.listeners) listener(result)
  }
  private hasResult = false

  /** Called by `runMutation` if the page closes before the user has seen the result. */
  reportAfterClose(result: MutationResult<T>) {
    const {
      subject,
      pendingMessage = getCopy(MutationCopies, 'pending'),
      runsOnClose,
      onSuccessAfterClose,
    } = this.options
    if (this.isShownOnOtherPage || runsOnClose) return
    if (result.state === 'succeeded') return void onSuccessAfterClose?.(result.data)
    // Without a subject, the user wouldn't know what has failed after leaving the module.
    if (!this.isSent || !(subject || isModuleActive())) return
    const isPending = result.state === 'unknown' && result.isAccepted && result.data !== undefined
    if (isPending) showInfoAlert(joinTexts(subject, pendingMessage))
    else showErrorAlert(joinTexts(subject, failureMessage(result, getCopy(PageErrorCopies, 'errorSubtitle'))))
  }

  /** Called once, by `runMutation`. Resolves to the first result, and never rejects. */
  execute(run: (mutation: Mutation<T>) => Promise<T>): Promise<MutationResult<T>> {
    const running = run(this).then(this.succeed, this.fail)
    running.then(result => {
      this.cancelTimeout?.()
      if (this.hasResult) {
        if (result.state === 'unknown') return
        if (this.page.isVisible) suppressTaps() // the late result may replace the button that the user is about to tap
      }
      this.publish(result)
    })
    return this.result
  }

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
    return this.unknownResult(error)
  }

  private unknownResult(error: unknown): MutationResult<T> {
    for (const key of this.requestKeys) unconfirmedRequests.add(key)
    const canRetry = this.options.idempotent === true && !(error instanceof UnconfirmedError)
    return { state: 'unknown', error, canRetry, data: this.pendingData, isAccepted: this.isAccepted }
  }

  /** Returns the error if the mutation had no effect, or undefined if the backend may have executed it. */
  private rejectionFor(error: unknown) {
    if (hadNoEffect(error)) return error
    if (this.isSent || error instanceof UnconfirmedError) return undefined
    return new NotSentError('The mutation failed before it sent a request', { cause: error })
  }

  private markAsConfirmed() {
    for (const key of this.requestKeys) unconfirmedRequests.delete(key)
  }
}

/** The keys of requests with unknown results. */
const unconfirmedRequests = new Set<string>()
