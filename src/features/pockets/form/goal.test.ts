import { expect, test } from 'vitest'
import { writeDate } from '../../../design-system/dates/date-digits'
import { goalAmountFault, isGoalAmount, shownDate } from './goal'

test.each([
  [0, false, undefined],
  [-5000, false, 'minAmountMessage'],
  [999.99, false, 'minAmountMessage'],
  [1000, true, undefined],
  [1_000_000_000, true, undefined],
  [1_000_000_000.01, false, 'maxAmountMessage'],
])('A goal of %d: accepted %s, said %s', (amount, accepted, fault) => {
  expect([isGoalAmount(amount), goalAmountFault(amount)]).toEqual([accepted, fault])
})

test('A deadline is sent and shown with all its digits', () => {
  const date = writeDate(new Date(2027, 2, 5))
  expect([date, shownDate(date)]).toEqual(['2027-03-05', '05/03/27'])
})
