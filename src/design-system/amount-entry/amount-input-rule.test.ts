import { expect, test } from 'vitest'
import { AmountInputRule } from './amount-input-rule'

test('rounding errors in the limits do not exclude valid amounts', () => {
  const rule = new AmountInputRule({ minimum: 0.1 + 0.2, maximum: 4.1 - 3, decimalKeyboard: true })
  expect([0.29, 0.3, 1.1, 1.11].map(amount => rule.isInRange(amount))).toEqual([false, true, true, false])
})

test('a maximum of Number.MAX_VALUE accepts every amount above the minimum', () => {
  const rule = new AmountInputRule({ minimum: 0, maximum: Number.MAX_VALUE, step: 0, decimalKeyboard: true })
  expect([-0.01, 0, 1e21].map(amount => rule.isValid(amount))).toEqual([false, true, true])
})
