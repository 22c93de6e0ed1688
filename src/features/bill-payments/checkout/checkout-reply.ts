import { logError } from '../../../host-bridge/logger'
import { equals, parseJson } from '../../../records'
import { CheckoutReply, type PaymentSummaryOrder } from './records'

/**
 * Parses the reply that the host app sends when the user has confirmed the checkout. Returns undefined if the reply is invalid, or if its
 * payment intent belongs to another order or was already used.
 */
export function parseCheckoutReply(params: string, order: PaymentSummaryOrder): CheckoutReply | undefined {
  try {
    const reply = parseJson(CheckoutReply, params)
    const { paymentIntentId } = reply
    if (ordersByIntent.has(paymentIntentId) && !equals(ordersByIntent.get(paymentIntentId), order)) return undefined
    if (paymentIntentId) ordersByIntent.set(paymentIntentId, order)
    return reply
  } catch (error) {
    logError('Checkout', error)
    return undefined
  }
}

/** Marks a payment intent as used when its payment starts, so that the order isn't paid again if the host app repeats its reply. */
export function markIntentAsUsed(paymentIntentId: string) {
  if (paymentIntentId) ordersByIntent.set(paymentIntentId, undefined)
}

/** The order that belongs to each payment intent. The order becomes undefined when its payment starts. */
const ordersByIntent = new Map<string, PaymentSummaryOrder | undefined>()
