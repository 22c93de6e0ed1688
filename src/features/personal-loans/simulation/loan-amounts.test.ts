import { expect, test } from 'vitest'
import { LoanAmountSlider } from '../records'
import { LoanAmounts } from './loan-amounts'

const amounts = (minAmount: number, maxAmount: number, step: number) =>
  new LoanAmounts(new LoanAmountSlider({ description: '', minAmount, maxAmount, step }))

test.each([
  [50, 300, 50, [50, 100, 150, 200, 250, 300]],
  [50, 310, 50, [50, 100, 150, 200, 250, 300, 310]],
  [30, 210, 50, [30, 50, 100, 150, 200, 210]],
  [120, 210, 50, [120, 150, 200, 210]],
  [0.1, 0.5, 0.1, [0.1, 0.2, 0.3, 0.4, 0.5]],
  [10, 20, 50, [10, 20]],
  [10, 20, 0, [10, 20]],
  [10, 20, -5, [10, 20]],
  [10, 20, 0.001, [10, 20]],
  [20, 20, 5, [20]],
])('a slider from %s to %s with a step of %s has one position for each amount', (min, max, step, expectedAmounts) => {
  const loan = amounts(min, max, step)
  expect(Array.from({ length: loan.lastPosition + 1 }, (_, position) => loan.amountAt(position))).toEqual(
    expectedAmounts,
  )
  expect(expectedAmounts.map(stop => loan.positionOf(stop))).toEqual(expectedAmounts.map((_, position) => position))
  expect(expectedAmounts.filter(stop => loan.validate(stop))).toEqual([])
})

test.each([
  [29, 'tooLow', 30],
  [30, undefined, 30],
  [120, 'offStep', 150],
  [150, undefined, 150],
  [150.5, 'offStep', 200],
  [201, 'offStep', 210],
  [210, undefined, 210],
  [211, 'tooHigh', 210],
])(
  'with 30 to 210 in steps of 50, the amount %s has the error %s and moves the slider to %s',
  (amount, error, stop) => {
    const loan = amounts(30, 210, 50)
    expect(loan.validate(amount)).toBe(error)
    expect(loan.amountAt(loan.positionOf(amount))).toBe(stop)
  },
)
