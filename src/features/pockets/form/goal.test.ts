import { expect, test } from 'vitest'
import { goalAmountError, isGoalAmount } from './goal'

test.each([
  [0, false, undefined],
  [-5000, false, 'minAmountMessage'],
  [999.99, false, 'minAmountMessage'],
  [1000, true, undefined],
  [1_000_000_000, true, undefined],
  [1_000_000_000.01, false, 'maxAmountMessage'],
])('a goal of %d: valid %s, error %s', (amount, valid, error) => {
  expect([isGoalAmount(amount), goalAmountError(amount)]).toEqual([valid, error])
})
