import { expect, test } from 'vitest'
import { AmountInputRule } from './amount-input-rule'

test('a limit that was computed admits the amount that it stands for', () => {
  const rule = new AmountInputRule({ minimum: 0.1 + 0.2, maximum: 4.1 - 3, decimalsAllowed: true })
  expect([0.29, 0.3, 1.1, 1.11].map(amount => rule.inRange(amount))).toEqual([false, true, true, false])
})

test('without an upper limit every amount from the lowest on is accepted', () => {
  const rule = new AmountInputRule({ minimum: 0, maximum: Number.MAX_VALUE, step: 0, decimalsAllowed: true })
  expect([-0.01, 0, 1e21].map(amount => rule.isValid(amount))).toEqual([false, true, true])
})
