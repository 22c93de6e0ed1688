import { useEffect } from 'react'
import { createStore, useStore } from 'zustand'
import { duringPress } from '../../design-system/press/use-press'
import { stopwatch } from '../../host-bridge/stopwatch'
import { equals } from '../../records'
import { usePage } from '../navigation/use-page'
import { carryOut, type Order, type OrderEnd, type OrderRules } from './order'
import { longestPermission, NotOrderedError, permissionOn } from './permission'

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
export function useOrder<T, Input = void>(run: Run<T, Input>, options?: Options<T>): Placed<T, Input> {
  const { place, ...order } = usePlacing(run, options)
  return { ...order, place: input => place(input, stopwatch()) }
}

/**
 * An order that opening the page places, such as a payment: once a visit, however often the screen is mounted. Whoever sees the
 * screen only long after isn't taken at that word.
 */
export function useOpeningOrder<T>(run: Run<T, void>, options?: Options<T>): Placed<T, void> {
  const { page } = usePage()
  const { place, ...order } = usePlacing(run, options)
  useEffect(() => page.once('opening order', () => place(undefined, page.sinceOpened)))
  return { ...order, place: () => place(undefined, stopwatch()) }
}

function usePlacing<T, Input>(run: Run<T, Input>, { name = 'order', ...rules }: Options<T> = {}) {
  const { page } = usePage()
  const placed = page.keep(name, () => ({
    state: createStore<OrderState<T>>(() => ({ state: 'idle' })),
    running: undefined as { readonly input: Input; readonly end: Promise<OrderEnd<T>> } | undefined,
    count: 0,
  }))

  function place(input: Input, sinceWish: () => number): Promise<OrderEnd<T>> {
    if (placed.running && !equals(placed.running.input, input))
      return Promise.resolve({ state: 'refused', error: new NotOrderedError(), mayRepeat: true })
    placed.running ??= { input, end: carryOutOnce(input, sinceWish) }
    return duringPress(placed.running.end)
  }
  async function carryOutOnce(input: Input, sinceWish: () => number) {
    const number = ++placed.count
    placed.state.setState({ state: 'running' }, true)
    const begin = async (order: Order<T>) => {
      // Unless the user has ordered anew.
      order.onEnd(end => number === placed.count && placed.state.setState(end, true))
      if (sinceWish() > longestPermission) throw new NotOrderedError()
      if (!page.isCurrent) await permissionOn(page)()
      return run(order, input)
    }
    const end = await carryOut(page, begin, rules)
    await page.seen()
    placed.running = undefined
    return end
  }
  return { ...useStore(placed.state), place }
}
