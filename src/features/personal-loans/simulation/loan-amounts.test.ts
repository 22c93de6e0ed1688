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
])('From %s to %s by %s the slider stops at each amount once', (min, max, step, stops) => {
  const loan = amounts(min, max, step)
  expect(Array.from({ length: loan.lastPosition + 1 }, (_, place) => loan.amountAt(place))).toEqual(stops)
  expect(stops.map(stop => loan.positionOf(stop))).toEqual(stops.map((_, place) => place))
  expect(stops.filter(stop => loan.validate(stop))).toEqual([])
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
])('Of 30 to 210 by 50, %s is %s, and moves the slider to %s', (amount, fault, stop) => {
  const loan = amounts(30, 210, 50)
  expect(loan.validate(amount)).toBe(fault)
  expect(loan.amountAt(loan.positionOf(amount))).toBe(stop)
})
