import { hideLoading, showLoading } from '../../host-bridge/alerts'
import { within } from '../../host-bridge/call-host'
import { stay } from '../../screen-kit/navigation/exit'
import { useExit, usePage } from '../../screen-kit/navigation/use-page'
import { type OrderEnd, useOrder } from '../../screen-kit/order'
import { isRefusal } from '../../screen-kit/refusal'
import { rewardsChanged } from './rewards-changed'

/**
 * An order under the host's loading indicator, which ends with it. What follows from its end may still happen under the indicator,
 * where the page is seen. Meanwhile the page can't be left: the host would hear of the flow's end twice. Its screen takes `isRunning`
 * as `sending`, since the indicator may come late. What was done last isn't ordered again, where the host hasn't moved on.
 */
export function useCoveredOrder<T, Input = void>(run: (input: Input) => Promise<T>, changes = rewardsChanged) {
  const { page } = usePage()
  const { name } = page.options
  const last = page.keep<{ input?: Input; done?: OrderEnd<T>; isCovered?: boolean }>('last order', () => ({}))
  const uncover = () => {
    if (last.isCovered) hideLoading()
    last.isCovered = false
  }
  const order = useOrder(
    async (input: Input) => {
      showLoading()
      last.isCovered = true
      try {
        const result = await within(30_000, run(input))
        lost.delete(name)
        return result
      } catch (error) {
        throw doubted(name, input, error)
      } finally {
        if (!page.isCurrent) uncover()
      }
    },
    { changes },
  )
  useExit(order.state === 'running' ? stay : undefined)

  async function place(input: Input, whenEnded?: (end: OrderEnd<T>) => void) {
    if (last.done && last.input === input) {
      whenEnded?.(last.done)
      return last.done
    }
    last.done = undefined // also an order whose end nobody knows may have taken its place
    const end = await order.place(input)
    if (end.state === 'done') Object.assign(last, { input, done: end })
    whenEnded?.(end)
    uncover()
    return end
  }
  return { place, isRunning: order.state === 'running', mayHaveHappened: () => lost.has(name) }
}

/** What was ordered on a page, by its name, and never answered; also in earlier visits. */
const lost = new Map<string, Set<unknown>>()

/** What is refused now may have been taken the first time, when the answer got lost. So nobody knows. */
function doubted(name: string, input: unknown, error: unknown) {
  const inputs = lost.get(name) ?? new Set()
  if (isRefusal(error)) return inputs.has(input) ? new Error(error.message, { cause: error }) : error
  lost.set(name, inputs.add(input))
  return error
}
