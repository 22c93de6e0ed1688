import { whileLoading } from '../../host-bridge/alerts'
import { stay } from '../../screen-kit/navigation/exit'
import { useExit } from '../../screen-kit/navigation/use-page'
import { type OrderEnd, useOrder } from '../../screen-kit/order'

/**
 * An order under the host's loading indicator. What follows from its end may still happen under it. Meanwhile the page can't be
 * left: the host would hear of the flow's end twice.
 */
export function useCoveredOrder<T, Input = void>(run: (input: Input) => Promise<T>) {
  const order = useOrder(run, { patience: 30_000 })
  useExit(order.state === 'running' ? stay : undefined)

  return (input: Input, whenEnded?: (end: OrderEnd<T>) => void) =>
    whileLoading(async () => {
      const end = await order.place(input)
      whenEnded?.(end)
      return end
    })
}
