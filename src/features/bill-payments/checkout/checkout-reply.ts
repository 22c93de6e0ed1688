import { logError } from '../../../host-bridge/logger'
import { equals, parseJson } from '../../../records'
import { CheckoutReply, type PaymentSummaryOrder } from './records'

/**
 * Reads the checkout's word on an order. What can't be read is none; nor is the word on another order, or on a payment that was
 * started already.
 */
export function parseCheckoutReply(params: string, order: PaymentSummaryOrder): CheckoutReply | undefined {
  try {
    const answer = parseJson(CheckoutReply, params)
    const { paymentIntentId } = answer
    if (intents.has(paymentIntentId) && !equals(intents.get(paymentIntentId), order)) return undefined
    if (paymentIntentId) intents.set(paymentIntentId, order)
    return answer
  } catch (error) {
    logError('Checkout', error)
    return undefined
  }
}

/** From now on, no word of the checkout starts a payment with this intent. */
export function markIntentAsUsed(paymentIntentId: string) {
  if (paymentIntentId) intents.set(paymentIntentId, undefined)
}

/** The order that each payment intent was given for, until its payment starts. */
const intents = new Map<string, PaymentSummaryOrder | undefined>()
