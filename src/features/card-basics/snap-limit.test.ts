import { expect, test } from 'vitest'
import { snapLimit } from './snap-limit'

const range = { step: 500, max: 10000 }

test.each([
  ['doesn’t change by less than half a step', 3200, 1, undefined],
  ['rises by one step', 3600, 1, 3500],
  ['falls by one step if only one is allowed', 1800, 1, 2500],
  ['falls by several steps while dragging', 1800, Number.POSITIVE_INFINITY, 2000],
  ['becomes the minimum near the start of the slider', 900, 1, 500],
  ['becomes the maximum near the end of the slider', 9600, 1, 10000],
])('a limit of 3000 %s', (_, value, maxSteps, expected) => {
  expect(snapLimit(value, 3000, range, maxSteps)).toBe(expected)
})

test.each([
  ['the minimum', 500, 1000],
  ['the maximum', 10000, 9500],
  ['a typed limit between two steps', 3300, 3800],
])('an arrow key changes %s by one step', (_, limit, expected) => {
  const change = limit > 5000 ? -500 : 500
  expect(snapLimit(Math.round(limit / 500) * 500 + change, limit, range)).toBe(expected)
})
