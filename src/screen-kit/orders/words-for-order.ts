import { gatedText } from '../../copies/gated-copies'
import { wordsFor } from '../../host-bridge/request-errors'
import { OrderCopies } from '../copies'
import type { FailedOrder } from './order'

type Failure = Pick<FailedOrder, 'state' | 'error'>

/**
 * What a user reads about an order without a good end: why it was refused, `otherwise` where nobody gives a reason; or that nobody
 * knows what came of it.
 */
export const wordsForOrder = (end: Failure, otherwise: string) => textForOrder(end, wordsFor(end.error, otherwise))

/** The same with the screen's own text for all that is refused. */
export function textForOrder({ state, error }: Failure, refused: string): string {
  if (state === 'refused') return refused
  const said = wordsFor(error, '').replace(/(?<![.\s])[.\s]+$/, '')
  return [said, gatedText(OrderCopies, 'unknown')].filter(text => text !== '').join('. ')
}
