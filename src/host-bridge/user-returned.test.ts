import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { expectUserReturn, recordActivity, userReturned } from './user-returned'

const listener = vi.fn()

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 4, 12) })
  recordActivity('visible')
  const unsubscribe = userReturned.subscribe(listener)
  return () => {
    unsubscribe()
    listener.mockClear()
  }
})
afterEach(() => void vi.useRealTimers())

test.each([
  ['once if the user taps several times', 3000, ['input', 'input', 'input'], 1],
  ['once if the module becomes visible and the user then taps', 3000, ['visible', 'input'], 1],
  [
    'again if the module becomes visible after a tap, which may have happened before the host covered the module',
    3000,
    ['input', 'visible', 'visible'],
    2,
  ],
  ['only when the module becomes visible if the user taps within 2.5 seconds', 1000, ['input', 'visible'], 1],
] as const)('after the user was sent to the host, userReturned emits %s', (_, duration, activities, times) => {
  expectUserReturn()
  vi.advanceTimersByTime(duration)
  for (const activity of activities) recordActivity(activity)
  expect(listener).toHaveBeenCalledTimes(times)
})

test.each([
  ['doesn’t emit after 9 minutes', new Date(2026, 4, 4, 12, 9), 0],
  ['emits after 11 minutes', new Date(2026, 4, 4, 12, 11), 1],
  ['emits after two days', new Date(2026, 4, 6, 12, 5), 1],
  ['emits after an hour, even if the clock was set back,', new Date(2026, 4, 4, 11), 1, 3_600_000],
])('%s without activity', (_, now, times, passed = 0) => {
  vi.advanceTimersByTime(passed)
  vi.setSystemTime(now)
  recordActivity('input')
  recordActivity('visible')
  expect(listener).toHaveBeenCalledTimes(times)
})

test('emits at the first activity of a new day, even if the user was never inactive', () => {
  vi.setSystemTime(new Date(2026, 4, 4, 23, 58))
  recordActivity('input')
  listener.mockClear()
  vi.setSystemTime(new Date(2026, 4, 5, 0, 2))
  recordActivity('input')
  expect(listener).toHaveBeenCalledTimes(1)
})
