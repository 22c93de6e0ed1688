import { expect, test } from 'vitest'
import { readCheckoutAnswer, spendIntent } from './checkout-answer'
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
const word = '{"payment_intent_id":"PI-1"}'

test('An intent pays the order that it was given for, once', () => {
  expect(readCheckoutAnswer(word, order)).toBeDefined()
  // The page that was to pay could not be shown.
  expect(readCheckoutAnswer(word, order)).toBeDefined()
  expect(readCheckoutAnswer(word, order.with({ amount: 20 }))).toBeUndefined()

  spendIntent('PI-1')
  expect(readCheckoutAnswer(word, order)).toBeUndefined()
})
