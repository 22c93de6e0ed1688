import { onHostMessage } from '../../../host-bridge/host-messages'
import { equals, parseJson } from '../../../records'
import { CheckoutReply, type PaymentSummaryOrder } from './records'

/** Parses the host's reply to a checkout. Throws an error if its payment intent can't pay the order. */
export function parseCheckoutReply(params: string, order: PaymentSummaryOrder): CheckoutReply {
  const reply = parseJson(CheckoutReply, params)
  const { paymentIntentId } = reply
  checkIntent(paymentIntentId)
  const payingOrder = intents.get(paymentIntentId)
  if (payingOrder && !equals(payingOrder, order)) throw new Error('This payment intent belongs to another order')
  if (paymentIntentId) intents.set(paymentIntentId, order)
  return reply
}

/** Marks a payment intent as used, so that a repeated reply from the host doesn't start a second payment. */
export function markIntentAsUsed(paymentIntentId: string) {
  if (paymentIntentId) intents.set(paymentIntentId, 'used')
}

/** Lets a payment intent pay the same order again, because the backend has rejected the payment. */
export function releaseIntent(paymentIntentId: string, order: PaymentSummaryOrder) {
  if (!paymentIntentId) return
  intents.set(paymentIntentId, order)
  rejectedIntents.add(paymentIntentId)
}

/** True if the backend has rejected an earlier payment with this intent. */
export const wasRejected = ({ paymentIntentId }: CheckoutReply) => rejectedIntents.has(paymentIntentId)
const rejectedIntents = new Set<string>()

/** The order that each payment intent pays, or why it can't pay another one. */
const intents = new Map<string, PaymentSummaryOrder | keyof typeof reasons>()
const reasons = {
  used: 'This payment intent has already been used',
  ignored: 'This payment intent was ignored, because the user had left the payment summary',
}

function checkIntent(paymentIntentId: string) {
  const state = intents.get(paymentIntentId)
  if (typeof state === 'string') throw new Error(reasons[state])
}

// Remembers payment intents that no page has accepted. Otherwise, a repeated reply could pay another order.
onHostMessage(({ messageId, params }) => {
  if (messageId !== 'goToTransactionConfirmation' || !params) return undefined
  const { paymentIntentId } = parseJson(CheckoutReply, params)
  // Runs after the payment summary has handled the message.
  return () => {
    if (paymentIntentId && !intents.has(paymentIntentId)) intents.set(paymentIntentId, 'ignored')
    checkIntent(paymentIntentId)
  }
})
