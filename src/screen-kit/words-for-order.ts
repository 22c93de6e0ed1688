import { gatedText } from '../copies/gated-copies'
import { wordsFor } from '../host-bridge/request-errors'
import { OrderCopies } from './copies'
import type { FailedOrder } from './order'

/**
 * What a user reads about an order without a good end: why it was refused, `otherwise` where nobody gives a reason; or that nobody
 * knows what came of it.
 */
export function wordsForOrder({ state, error }: Pick<FailedOrder, 'state' | 'error'>, otherwise: string): string {
  if (state === 'refused') return wordsFor(error, otherwise)
  const said = wordsFor(error, '').replace(/[.\s]+$/, '')
  return [said, gatedText(OrderCopies, 'unknown')].filter(text => text !== '').join('. ')
}
