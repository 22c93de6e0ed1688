import { logError } from '../../../host-bridge/logger'
import { readJson } from '../../../records'
import { CheckoutAnswer } from './records'

/** Reads the checkout's word. What can't be read is none, nor is the word on a payment that was started already. */
export function readCheckoutAnswer(params: string): CheckoutAnswer | undefined {
  try {
    const answer = readJson(CheckoutAnswer, params)
    if (startedIntents.has(answer.paymentIntentId)) return undefined
    if (answer.paymentIntentId) startedIntents.add(answer.paymentIntentId)
    return answer
  } catch (error) {
    logError('Checkout', error)
    return undefined
  }
}
const startedIntents = new Set<string>()
