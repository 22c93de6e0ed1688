import { gatedText } from '../../copies/gated-copies'
import { holdTaps, holdTapsAfterWait, taps } from '../../design-system/press/taps'
import { showErrorAlert, whileLoading } from '../../host-bridge/alerts'
import { type BackendRequest, requestKey, sendPatiently } from '../../host-bridge/backend-request'
import { SilenceError, timeLimit } from '../../host-bridge/call-host'
import { requestPatience } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { departuresSoFar, isHere } from '../../host-bridge/presence'
import type { ApiError } from '../../host-bridge/request-errors'
import { FailureCopies } from '../copies'
import type { Page } from '../navigation/page'
import type { Signal } from '../navigation/signal'
import { isRefusal, NotOrderedError } from './permission'
import { somethingOrdered } from './something-ordered'
import { unfinished } from './unfinished'
import { wordsForOrder } from './words-for-order'

/**
 * How something that was ordered has ended: a payment, a loan, a change that is saved.
 *
 * - `refused`: the backend's own word came back, or it was never sent, so nothing has happened.
 * - `unknown`: the call failed, stayed silent, or its answer can't be read. It may have happened all the same. Sending it again
 *   could make it happen twice, so that is offered only where `mayRepeat` says so; elsewhere it reads as pending.
 */
export type OrderEnd<T> =
  | { readonly state: 'done'; readonly result: T }
  | { readonly state: 'refused'; readonly error: ApiError | NotOrderedError; readonly mayRepeat: true }
  | Unknown<T>

interface Unknown<T> {
  readonly state: 'unknown'
  readonly error: unknown
  readonly mayRepeat: boolean
  /** What is known of it: see `meanwhile`. */
  readonly result?: T
}

export type FailedOrder = Exclude<OrderEnd<unknown>, { readonly state: 'done' }>

export interface OrderRules<T = never> {
  /** Sending it again does no harm: the request carries an id by which the backend knows it again, or sets what is already set. */
  readonly repeatable?: boolean
  /** Milliseconds after which nobody waits for its end any more. By default, each request has its limit. */
  readonly patience?: number
  /** Sent at its end, wherever the user is then, unless it was refused: who shows what it may have changed reads that anew. */
  readonly changes?: Signal
  /** The page orders it by being left: it goes out all the same, and nobody is told how it ends. */
  readonly isFarewell?: boolean
  /** Tells a result to whoever has gone on to other pages, or has left the module. Without it, nobody waits for one there. */
  readonly tellElsewhere?: (result: T) => unknown
}

/** Somebody has taken the order, and nobody will say how it ends: it can't be repeated, whatever it carries. */
export class UnconfirmedError extends Error {
  override readonly name = 'UnconfirmedError'
}

/**
 * Carries out one order, and gives how it has ended, or how it stands when nobody waits for it any longer; it never fails. Screens have
 * `useOrder` for this.
 */
export async function carryOut<T>(
  page: Page,
  run: (order: Order<T>) => Promise<T>,
  rules: OrderRules<T> = {},
): Promise<OrderEnd<T>> {
  const order = new Order<T>(page, rules)
  const { wish } = taps
  unfinished.add(order)
  order.onEnd(({ state }) => {
    if (state === 'refused' || !order.hasEffect) return
    if (state === 'done') rules.changes?.send()
    else rules.changes?.sendForAWhile()
    somethingOrdered.send(page)
  })

  let untold: OrderEnd<T> | undefined
  const isTold = () => {
    untold = undefined
    unfinished.delete(order)
  }
  order.onEnd(end => {
    untold = end
    page.seen().then(isTold)
    page.onClose(() => {
      if (untold) order.tellElsewhere(untold)
      isTold()
    })
  })

  const end = await order.endOf(run)
  if (page.isCurrent) holdTapsAfterWait(wish)
  return end
}

/** An order under way, as whoever carries it out has it. */
export class Order<T> {
  isSent = false
  /** False once it has ended without changing anything. */
  hasEffect = true
  /** An earlier try may have been taken. So where this one is refused, or isn't sent, nobody knows whether anything has happened. */
  isInDoubt = false
  /** Another page shows how it ends, too. */
  isShownElsewhere = false
  private readonly departures = departuresSoFar()
  private readonly requests: string[] = []
  private known?: T
  private readonly listeners: ((end: OrderEnd<T>) => void)[] = []
  /** Comes with its end, or when nobody waits for that any longer. The answer to what was sent may never come. */
  readonly end = new Promise<OrderEnd<T>>(resolve => this.onEnd(resolve))

  constructor(
    readonly page: Page,
    private readonly rules: OrderRules<T>,
  ) {}

  /** Nobody will hear how it ends. Whoever is back from the host does. */
  get isLeft() {
    return this.page.closed && !this.rules.tellElsewhere
  }
  private get hasUserLeft() {
    return !isHere() || this.departures !== departuresSoFar()
  }

  /** Sends what orders. Nothing goes out for who has left meanwhile. */
  send<Reply>(request: BackendRequest<Reply>): Promise<Reply> {
    let stopWaiting = () => {}
    const answer = sendPatiently(request, () => {
      if (!this.rules.isFarewell && (this.page.closed || this.hasUserLeft)) throw new NotOrderedError()
      const key = requestKey(request)
      this.isSent = true
      this.isInDoubt ||= this.rules.repeatable === true && unanswered.has(key)
      this.requests.push(key)
      if (!this.hasLimit) stopWaiting = timeLimit(requestPatience, this.giveUp)
    })
    return answer.finally(() => stopWaiting())
  }

  /**
   * What the user sees where nobody says how it ends; after so many milliseconds, where they are given. Its end takes the place of that
   * when it comes later.
   */
  meanwhile(result: T | undefined, patience?: number) {
    this.known = result
    if (patience !== undefined) this.limit(patience)
  }

  /** The host's loading indicator covers the page, for as long as somebody waits there. */
  cover() {
    void whileLoading(() => Promise.race([this.end, this.page.unseen()]))
  }

  /** Hears how it has ended, or that nobody waits for it any longer, and then its end when that comes later. */
  onEnd(hear: (end: OrderEnd<T>) => void) {
    this.listeners.push(hear)
  }
  private tell(end: OrderEnd<T>) {
    for (const hear of this.listeners) hear(end)
    return end
  }

  /** Only for `carryOut`: tells it to whoever has gone on to other pages. */
  tellElsewhere(end: OrderEnd<T>) {
    if (this.isShownElsewhere || this.rules.isFarewell) return
    if (end.state === 'done') this.rules.tellElsewhere?.(end.result)
    else if (this.isSent && isHere()) showErrorAlert(wordsForOrder(end, gatedText(FailureCopies, 'errorSubtitle')))
  }

  /** Only for `carryOut`. */
  async endOf(run: (order: Order<T>) => Promise<T>): Promise<OrderEnd<T>> {
    const silence = new Promise<never>((_, giveUp) => {
      this.giveUp = () => giveUp(new SilenceError('Nobody has said in time how an order has ended'))
    })
    if (this.rules.patience) this.limit(this.rules.patience)
    const running = run(this).then(this.done, this.failed)
    running.then(() => this.stopWaiting())
    try {
      return this.tell(await Promise.race([running, silence]))
    } catch (error) {
      running.then(late => {
        if (late.state === 'unknown') return
        if (this.page.isCurrent) holdTaps()
        this.tell(late)
      })
      return this.tell(this.failed(error))
    }
  }

  private limit(milliseconds: number) {
    this.hasLimit = true
    this.stopWaiting()
    this.stopWaiting = timeLimit(milliseconds, this.giveUp)
  }
  private hasLimit = false
  private stopWaiting = () => {}
  private giveUp = () => {}

  private readonly done = (result: T): OrderEnd<T> => {
    this.forget()
    return { state: 'done', result }
  }

  private forget() {
    for (const key of this.requests) unanswered.delete(key)
  }

  private readonly failed = (error: unknown): OrderEnd<T> => {
    logError(`Order on ${this.page.options.row}`, error)
    const refusal = isRefusal(error)
      ? error
      : this.isSent || error instanceof UnconfirmedError
        ? undefined
        : notSent(error)
    if (refusal && !this.isInDoubt) {
      this.forget()
      return { state: 'refused', error: refusal, mayRepeat: true }
    }
    for (const key of this.requests) unanswered.add(key)
    const mayRepeat = this.rules.repeatable === true && !(error instanceof UnconfirmedError)
    return { state: 'unknown', error, mayRepeat, result: this.known }
  }
}

const notSent = (error: unknown) => new NotOrderedError('What the order needs is missing', { cause: error })

/**
 * Requests of which nobody knows what came, also in earlier visits. When the same order is sent again and refused, it may have been taken
 * the first time: so nobody knows.
 */
const unanswered = new Set<string>()
