import { hideLoading, showLoading } from '../../host-bridge/alerts'
import { within } from '../../host-bridge/call-host'
import { stay } from '../../screen-kit/navigation/exit'
import { useExit, usePage } from '../../screen-kit/navigation/use-page'
import type { Order, OrderEnd } from '../../screen-kit/orders/order'
import { useOrder } from '../../screen-kit/orders/use-order'
import { rewardsChanged } from './rewards-changed'

/**
 * An order under the host's loading indicator, which ends with it. What follows at once from its end still happens under the indicator,
 * where the page is seen, unless `uncover` comes first. Meanwhile the page can't be left: the host would hear of the flow's end twice.
 * Its screen takes `isRunning` as `sending`, since the indicator may come late. What was done last isn't ordered again, where the host
 * hasn't moved on.
 */
export function useCoveredOrder<T, Input = void>(
  run: (order: Order<T>, input: Input) => Promise<T>,
  changes = rewardsChanged,
) {
  const { page } = usePage()
  const last = page.keep<{ input?: Input; done?: OrderEnd<T>; isCovered?: boolean }>('last order', () => ({}))
  const uncover = () => {
    if (last.isCovered) hideLoading()
    last.isCovered = false
  }
  const order = useOrder<T, Input>(
    (order, input) => {
      showLoading()
      last.isCovered = true
      page.unseen().then(uncover)
      return within(30_000, run(order, input))
    },
    { repeatable: true, changes },
  )
  useExit(order.state === 'running' ? stay : undefined)

  async function place(input: Input) {
    if (last.done && last.input === input) return last.done
    last.done = undefined // also an order whose end nobody knows may have taken its place
    const end = await order.place(input)
    if (end.state === 'done') Object.assign(last, { input, done: end })
    setTimeout(uncover)
    return end
  }
  return { place, uncover, isRunning: order.state === 'running' }
}
