import { useEffect } from 'react'
import { createStore, useStore } from 'zustand'
import { duringPress } from '../../design-system/press/use-press'
import { equals } from '../../records'
import { usePage } from '../navigation/use-page'
import { carryOut, type Order, type OrderEnd, type OrderRules } from './order'
import { NotOrderedError } from './permission'

export type OrderState<T> = OrderEnd<T> | { readonly state: 'idle' | 'running' }

interface Options<T> extends OrderRules<T> {
  /** Tells the orders of one page apart. */
  readonly name?: string
}

type Placed<T, Input> = OrderState<T> & {
  /**
   * Orders it, and gives how it ended once the page is seen; it never fails. While it runs, whoever orders the same waits for the
   * same end, and another wish is refused.
   */
  readonly place: (input: Input) => Promise<OrderEnd<T>>
}

type Run<T, Input> = (order: Order<T>, input: Input) => Promise<T>

/**
 * The one way in which a screen orders something. It runs once at a time, and its end stays with the page: while another page is
 * seen, it waits, and what was pressed stays blocked.
 *
 *     const save = useOrder((order, name: string) => order.send(renameBill(id, name)), { repeatable: true, changes: billsChanged })
 *     const press = async () => {
 *       const end = await save.place(name)
 *       if (end.state === 'done') page.close()
 *       else showErrorAlert(wordsForOrder(end, copy.failed))
 *     }
 */
export function useOrder<T, Input = void>(
  run: Run<T, Input>,
  { name = 'order', ...rules }: Options<T> = {},
): Placed<T, Input> {
  const { page } = usePage()
  const placed = page.keep(name, () => ({
    state: createStore<OrderState<T>>(() => ({ state: 'idle' })),
    running: undefined as { readonly input: Input; readonly end: Promise<OrderEnd<T>> } | undefined,
    count: 0,
  }))

  function place(input: Input): Promise<OrderEnd<T>> {
    if (placed.running && !equals(placed.running.input, input))
      return Promise.resolve({ state: 'refused', error: new NotOrderedError(), mayRepeat: true })
    placed.running ??= { input, end: carryOutOnce(input) }
    return duringPress(placed.running.end)
  }
  async function carryOutOnce(input: Input) {
    const number = ++placed.count
    placed.state.setState({ state: 'running' }, true)
    const begin = async (order: Order<T>) => {
      // Unless the user has ordered anew.
      order.onEnd(end => number === placed.count && placed.state.setState(end, true))
      if (!page.isCurrent) throw new NotOrderedError()
      return run(order, input)
    }
    const end = await carryOut(page, begin, rules)
    await page.seen()
    placed.running = undefined
    return end
  }
  return { ...useStore(placed.state), place }
}

interface OpeningOptions<T> extends Options<T> {
  /** The user has paid for it in the host. */
  readonly isPaid?: boolean
}

/**
 * An order that opening the page places, such as a loan: once a page, however often the screen is mounted. Where another page
 * came before it could go out, this one closes, and the user presses again; only what is paid for goes out all the same.
 */
export function useOpeningOrder<T>(run: Run<T, void>, { isPaid, ...options }: OpeningOptions<T> = {}): Placed<T, void> {
  const { page } = usePage()
  const order = useOrder(run, options)
  const begin = async () => {
    if (page.wasCovered) {
      await page.seen()
      if (!isPaid) page.close()
    }
    // With nothing below, the host was asked to take over: who is back reads that nothing was ordered.
    if (!page.closed) order.place()
  }
  useEffect(() => page.once('opening order', begin))
  return order
}
