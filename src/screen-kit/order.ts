import { useEffect } from 'react'
import { createStore, useStore } from 'zustand'
import { duringPress } from '../design-system/press/use-press'
import { within } from '../host-bridge/call-host'
import { logError } from '../host-bridge/logger'
import { ApiError } from '../host-bridge/request-errors'
import { usePage } from './navigation/use-page'

/**
 * How something that was ordered stands: a payment, a loan, a change that is saved.
 *
 * - `refused`: the backend's own word came back, so nothing has happened.
 * - `unknown`: the call failed, stayed silent, or its answer can't be read. It may have happened all the same. Sending it again
 *   could make it happen twice, so that is offered only where `mayRepeat` says so; elsewhere it reads as pending.
 */
export type OrderState<T> =
  | { readonly state: 'idle' | 'running' }
  | { readonly state: 'done'; readonly result: T }
  | { readonly state: 'refused'; readonly error: ApiError; readonly mayRepeat: true }
  | { readonly state: 'unknown'; readonly error: unknown; readonly mayRepeat: boolean }

export type OrderEnd<T> = Exclude<OrderState<T>, { readonly state: 'idle' | 'running' }>
export type FailedOrder = Exclude<OrderEnd<never>, { readonly state: 'done' }>

interface OrderOptions {
  /** Sending it again does no harm: the request carries an id by which the backend knows it again, or sets what is already set. */
  readonly repeatable?: boolean
  /** Milliseconds after which nobody waits for its end any more. By default its steps have their limits: requests do. */
  readonly patience?: number
  /** Tells the orders of one page apart. */
  readonly name?: string
}

export type Order<T, Input = void> = OrderState<T> & {
  /** Orders it, and gives how it ended; it never fails. While it runs, whoever orders again waits for the same end. */
  readonly place: (input: Input) => Promise<OrderEnd<T>>
}

/** Somebody has taken the order, and nobody will say how it ends: it can't be repeated, whatever it carries. */
export class UnconfirmedError extends Error {
  override readonly name = 'UnconfirmedError'
}

/**
 * The one way in which a screen orders something. It runs once at a time, and its end stays with the page:
 *
 *     const save = useOrder((name: string) => send(renameBill(id, name)), { repeatable: true })
 *     const press = async () => {
 *       const end = await save.place(name)
 *       if (end.state === 'done') page.close()
 *       else showErrorAlert(wordsFor(end.error, copy.failed))
 *     }
 */
export function useOrder<T, Input = void>(
  run: (input: Input) => Promise<T>,
  { repeatable = false, patience, name = 'order' }: OrderOptions = {},
): Order<T, Input> {
  const { page } = usePage()
  const placed = page.keep(name, () => ({
    order: createStore<OrderState<T>>(() => ({ state: 'idle' })),
    end: undefined as Promise<OrderEnd<T>> | undefined,
  }))

  async function settle(input: Input): Promise<OrderEnd<T>> {
    try {
      const result = run(input)
      return { state: 'done', result: await (patience ? within(patience, result) : result) }
    } catch (error) {
      logError(`Order on ${page.options.row}`, error)
      if (error instanceof ApiError) return { state: 'refused', error, mayRepeat: true }
      return { state: 'unknown', error, mayRepeat: repeatable && !(error instanceof UnconfirmedError) }
    }
  }
  function place(input: Input) {
    if (page.closed) return new Promise<never>(() => {}) // nobody is there to order anything
    placed.end ??= settle(input).then(end => {
      placed.end = undefined
      placed.order.setState(end, true)
      return end
    })
    placed.order.setState({ state: 'running' }, true)
    return duringPress(placed.end)
  }
  return { ...useStore(placed.order), place }
}

/** An order that opening the page places, such as a payment: once a visit, however often the screen is mounted. */
export function useOpeningOrder<T>(run: () => Promise<T>, options?: OrderOptions): Order<T> {
  const { page } = usePage()
  const order = useOrder(run, options)
  useEffect(() => page.once('opening order', order.place))
  return order
}
