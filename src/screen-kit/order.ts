import { useEffect } from 'react'
import { createStore, useStore } from 'zustand'
import { duringPress } from '../design-system/press/use-press'
import { within } from '../host-bridge/call-host'
import { logError } from '../host-bridge/logger'
import type { ApiError } from '../host-bridge/request-errors'
import { currentUser } from '../host-bridge/session'
import { equals, keyOf } from '../records'
import { unfinished } from './navigation/load-anew'
import { longestPermission, NotOrderedError, type Page } from './navigation/page'
import { type Signal, signal } from './navigation/signal'
import { beginRowOfTaps, holdTaps } from './navigation/taps'
import { usePage } from './navigation/use-page'
import { orderNotes } from './order-notes'
import { isRefusal } from './refusal'

/**
 * How something that was ordered stands: a payment, a loan, a change that is saved.
 *
 * - `refused`: the backend's own word came back, or it was never sent, so nothing has happened.
 * - `unknown`: the call failed, stayed silent, or its answer can't be read. It may have happened all the same. Sending it again
 *   could make it happen twice, so that is offered only where `mayRepeat` says so; elsewhere it reads as pending.
 */
export type OrderState<T> =
  | { readonly state: 'idle' | 'running' }
  | { readonly state: 'done'; readonly result: T }
  | { readonly state: 'refused'; readonly error: ApiError | NotOrderedError; readonly mayRepeat: true }
  | { readonly state: 'unknown'; readonly error: unknown; readonly mayRepeat: boolean }

export type OrderEnd<T> = Exclude<OrderState<T>, { readonly state: 'idle' | 'running' }>
export type FailedOrder = Exclude<OrderEnd<never>, { readonly state: 'done' }>

interface OrderOptions<T> {
  /** Sending it again does no harm: the request carries an id by which the backend knows it again, or sets what is already set. */
  readonly repeatable?: boolean
  /** Milliseconds after which nobody waits for its end any more. By default its steps have their limits: requests do. */
  readonly patience?: number
  /** Tells the orders of one page apart. */
  readonly name?: string
  /** Sent at its end, wherever the user is then, unless it was refused: who shows what it may have changed reads that anew. */
  readonly changes?: Signal
  /** Whether a result has changed anything: undefined where that may still come. By default, it has. */
  readonly hasChanged?: (result: T) => boolean | undefined
  /**
   * For an order that a page of the host's own choosing places: it is noted, with whose it is, before it is sent, and found when that
   * page is opened again. `order` must be the same text after a new start, and the result one that JSON can write.
   * `orderNotes.forget(kind)` is for when the user confirms anew.
   */
  readonly noted?: { readonly kind: string; readonly order: string }
}

export type Order<T, Input = void> = OrderState<T> & {
  /**
   * Orders it, and gives how it ended once the page is seen; it never fails. While it runs, whoever orders the same waits for the
   * same end, and another wish is refused.
   */
  readonly place: (input: Input) => Promise<OrderEnd<T>>
}

/** Something was ordered, by whichever screen, that may have changed what others show. */
export const somethingOrdered = signal()

/** Somebody has taken the order, and nobody will say how it ends: it can't be repeated, whatever it carries. */
export class UnconfirmedError extends Error {
  override readonly name = 'UnconfirmedError'
}

/** `amend` takes a result that has changed since the order has ended. */
type Run<T, Input> = (input: Input, amend: (result: T) => void) => Promise<T>

/**
 * The one way in which a screen orders something. It runs once at a time, and its end stays with the page: while another page is
 * seen, it waits, and what was pressed stays blocked.
 *
 *     const save = useOrder((name: string) => send(renameBill(id, name)), { repeatable: true, changes: billsChanged })
 *     const press = async () => {
 *       const end = await save.place(name)
 *       if (end.state === 'done') page.close()
 *       else showErrorAlert(wordsForOrder(end, copy.failed))
 *     }
 */
export function useOrder<T, Input = void>(run: Run<T, Input>, options?: OrderOptions<T>): Order<T, Input> {
  const { place, ...order } = usePlacing(run, options)
  return { ...order, place: input => place(input, Date.now()) }
}

/**
 * An order that opening the page places, such as a payment: once a visit, however often the screen is mounted. Whoever sees the
 * screen only long after isn't taken at that word.
 */
export function useOpeningOrder<T>(run: Run<T, void>, options?: OrderOptions<T>): Order<T> {
  const { page } = usePage()
  const { place, ...order } = usePlacing(run, options)
  useEffect(() => page.once('opening order', () => place(undefined, page.openedAt)))
  return { ...order, place: () => place(undefined, Date.now()) }
}

/** For what an order must know first. Where that fails, nothing was ordered. */
export async function beforeOrder<T>(page: Page, task: () => Promise<T>): Promise<T> {
  try {
    return await page.prepare(task())
  } catch (error) {
    throw isRefusal(error) ? error : new NotOrderedError('What the order needs is missing', { cause: error })
  }
}

function usePlacing<T, Input>(
  run: Run<T, Input>,
  { repeatable = false, patience, name = 'order', changes, hasChanged = () => true, noted }: OrderOptions<T> = {},
) {
  const { page } = usePage()
  const placed = page.keep(name, () => ({
    order: createStore<OrderState<T>>(() => ({ state: 'idle' })),
    running: undefined as { readonly input: Input; readonly end: Promise<OrderEnd<T>> } | undefined,
    count: 0,
  }))

  async function settle(input: Input, wishedAt: number): Promise<OrderEnd<T>> {
    const number = ++placed.count
    try {
      if (Date.now() - wishedAt > longestPermission) throw new NotOrderedError()
      if (!page.isCurrent) await page.permission()()
      const whose = noted && (await beforeOrder(page, currentUser)).id
      const begin = () => run(input, result => amend(result, number))
      const running = noted ? orderNotes.place(noted.kind, keyOf([whose, noted.order]), begin) : begin()
      return { state: 'done', result: await (patience ? within(patience, running) : running) }
    } catch (error) {
      logError(`Order on ${page.options.row}`, error)
      if (isRefusal(error)) return refused(error)
      return { state: 'unknown', error, mayRepeat: repeatable && !(error instanceof UnconfirmedError) }
    }
  }
  function tellChange(end: OrderEnd<T>) {
    if (end.state === 'refused') return
    somethingOrdered.send()
    const changed = end.state === 'done' ? hasChanged(end.result) : undefined
    if (changed) changes?.send()
    else if (changed === undefined) changes?.sendForAWhile()
  }
  function amend(result: T, number: number) {
    tellChange({ state: 'done', result })
    if (number !== placed.count) return // the user has ordered anew
    if (page.isCurrent) holdTaps()
    placed.order.setState({ state: 'done', result }, true)
  }
  async function carryOut(input: Input, wishedAt: number) {
    const endRowOfTaps = beginRowOfTaps()
    unfinished.add(placed)
    page.onClose(() => unfinished.delete(placed))
    const end = await settle(input, wishedAt)
    tellChange(end)
    placed.order.setState(end, true)
    if (page.isCurrent) endRowOfTaps()
    await page.seen()
    unfinished.delete(placed)
    placed.running = undefined
    return end
  }
  function place(input: Input, wishedAt: number): Promise<OrderEnd<T>> {
    if (placed.running && !equals(placed.running.input, input)) return Promise.resolve(refused(new NotOrderedError()))
    if (!placed.running) {
      placed.order.setState({ state: 'running' }, true)
      placed.running = { input, end: carryOut(input, wishedAt) }
    }
    return duringPress(placed.running.end)
  }
  return { ...useStore(placed.order), place }
}

const refused = (error: ApiError | NotOrderedError) => ({ state: 'refused', error, mayRepeat: true }) as const
