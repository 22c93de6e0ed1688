import { expect, test } from 'vitest'
import { formatIsoDay } from '../../../design-system/dates/iso-date'
import { formatDate, goalAmountError, isGoalAmount } from './goal'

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

test('pads the days and months of a deadline with zeros', () => {
  const date = formatIsoDay(new Date(2027, 2, 5))
  expect([date, formatDate(date)]).toEqual(['2027-03-05', '05/03/27'])
})
