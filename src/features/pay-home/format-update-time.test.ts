import { expect, test } from 'vitest'
import { formatUpdateTime } from './format-update-time'

test.each([
  [new Date(2026, 2, 5, 0, 7), '05/03/2026 - 12:07 am'],
  [new Date(2026, 10, 30, 9, 41), '30/11/2026 - 09:41 am'],
  [new Date(2026, 11, 31, 12, 0), '31/12/2026 - 12:00 pm'],
  [new Date(2026, 11, 31, 23, 59), '31/12/2026 - 11:59 pm'],
])('formats %s as "%s"', (date, text) => {
  expect(formatUpdateTime(date.getTime())).toBe(text)
})
