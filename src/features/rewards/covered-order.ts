import { whileLoading } from '../../host-bridge/alerts'
import { stay } from '../../screen-kit/navigation/exit'
import { useExit, usePage } from '../../screen-kit/navigation/use-page'
import { type OrderEnd, useOrder } from '../../screen-kit/order'

/**
 * An order under the host's loading indicator. What follows from its end may still happen under it; nothing does once the host
 * has begun another visit. Meanwhile the page can't be left: the host would hear of the flow's end twice. Its screen takes
 * `isRunning` as `sending`, since the indicator may come late. What was done last isn't ordered again, where the host hasn't
 * moved on.
 */
export function useCoveredOrder<T, Input = void>(run: (input: Input) => Promise<T>) {
  const order = useOrder(run, { patience: 30_000 })
  const { page } = usePage()
  const last = page.keep<{ input?: Input; done?: OrderEnd<T> }>('last order', () => ({}))
  useExit(order.state === 'running' ? stay : undefined)

  async function place(input: Input, whenEnded?: (end: OrderEnd<T>) => void) {
    const end = await whileLoading(async () => {
      let end = last.input === input ? last.done : undefined
      if (!end) {
        last.done = undefined // also an order whose end nobody knows may have taken its place
        end = await order.place(input)
        if (end.state === 'done') Object.assign(last, { input, done: end })
      }
      if (!page.closed) whenEnded?.(end)
      return end
    })
    return page.closed ? new Promise<never>(() => {}) : end
  }
  return { place, isRunning: order.state === 'running' }
}
