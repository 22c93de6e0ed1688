import { logError } from '../../../host-bridge/logger'
import { equals, parseJson } from '../../../records'
import { CheckoutReply, type PaymentSummaryOrder } from './records'

/** Parses the host app's reply to a checkout. Returns undefined if the reply is invalid, already used, or for another order. */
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

/** Marks a payment intent as used, so that a repeated reply from the host app doesn't start a second payment. */
export function markIntentAsUsed(paymentIntentId: string) {
  if (paymentIntentId) ordersByIntent.set(paymentIntentId, undefined)
}

/** Maps payment intents to their orders. The value is undefined after the payment has started. */
const ordersByIntent = new Map<string, PaymentSummaryOrder | undefined>()
