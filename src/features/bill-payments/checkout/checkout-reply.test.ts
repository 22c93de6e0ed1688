import { expect, test } from 'vitest'
import { markIntentAsUsed, parseCheckoutReply, releaseIntent } from './checkout-reply'
import { PaymentSummaryOrder } from './records'

const order = new PaymentSummaryOrder({
  amount: 80,
  amountWithTaxes: 85,
  serviceName: 'Agua',
  serviceSku: 'water',
  referenceTypeId: 3,
  references: [],
  categoryId: 2,
})
const reply = '{"payment_intent_id":"PI-1"}'

test.each([
  ['typed values', { latitude: 19.4, longitude: -99.1, is_recurring_payment: true }, [19.4, -99.1, true]],
  ['values as strings', { latitude: '19.4', longitude: '-99.1', is_recurring_payment: 'true' }, [19.4, -99.1, true]],
  ['invalid values', { latitude: 'north', longitude: {}, is_recurring_payment: 'Yes' }, [0, 0, false]],
])('a checkout reply with %s is accepted', (_, details, expected) => {
  const parsed = parseCheckoutReply(JSON.stringify({ payment_intent_id: 'PI-0', ...details }), order)
  expect([parsed.latitude, parsed.longitude, parsed.isRecurringPayment]).toEqual(expected)
})

test('a payment intent pays only its own order, and only once, unless the payment was rejected', () => {
  const otherOrder = order.with({ amount: 20 })
  parseCheckoutReply(reply, order)
  parseCheckoutReply(reply, order) // the host can repeat the reply until the payment starts
  expect(() => parseCheckoutReply(reply, otherOrder)).toThrow('belongs to another order')

  markIntentAsUsed('PI-1')
  expect(() => parseCheckoutReply(reply, order)).toThrow('already been used')
  releaseIntent('PI-1', order)
  parseCheckoutReply(reply, order)
  expect(() => parseCheckoutReply(reply, otherOrder)).toThrow('belongs to another order')
})
