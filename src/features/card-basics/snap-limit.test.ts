import { expect, test } from 'vitest'
import { snapLimit } from './snap-limit'

const range = { step: 500, max: 10000 }

test.each([
  ['less than a step', 3200, 1, undefined],
  ['up', 3600, 1, 3500],
  ['far down, step by step', 1800, 1, 2500],
  ['far down at once', 1800, Number.POSITIVE_INFINITY, 2000],
  ['near the bottom', 900, 1, 500],
  ['near the top', 9600, 1, 10000],
])('A thumb at 3000 that is dragged %s', (_, dragged, steps, limit) => {
  expect(snapLimit(dragged, 3000, range, steps)).toBe(limit)
})

test.each([
  ['the smallest limit', 500, 1000],
  ['the whole line', 10000, 9500],
  ['a typed limit', 3300, 3800],
])('One key moves the thumb on from %s', (_, limit, next) => {
  const key = limit > 5000 ? -500 : 500
  expect(snapLimit(Math.round(limit / 500) * 500 + key, limit, range)).toBe(next)
})
