import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { expectUserReturn, recordActivity, userReturned } from './user-returned'

const listener = vi.fn()

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 4, 12) })
  recordActivity('view')
  const stop = userReturned.subscribe(listener)
  return () => {
    stop()
    listener.mockClear()
  }
})
afterEach(() => void vi.useRealTimers())

test.each([
  ['once for several presses', 3000, ['press', 'press', 'press'], 1],
  ['once for a view and a later press', 3000, ['view', 'press'], 1],
  [
    'again for a view after a press, which may come from before the host covered the module',
    3000,
    ['press', 'view', 'view'],
    2,
  ],
  ['only for the view if the user pressed within 2.5 seconds', 1000, ['press', 'view'], 1],
] as const)('when the user returns from the host, fires %s', (_, duration, activities, times) => {
  expectUserReturn()
  vi.advanceTimersByTime(duration)
  for (const activity of activities) recordActivity(activity)
  expect(listener).toHaveBeenCalledTimes(times)
})

test.each([
  ['doesn’t fire after 9 minutes', new Date(2026, 4, 4, 12, 9), 0],
  ['fires after 11 minutes', new Date(2026, 4, 4, 12, 11), 1],
  ['fires after two days', new Date(2026, 4, 6, 12, 5), 1],
  ['fires after an hour in which the clock was set back', new Date(2026, 4, 4, 11), 1, 3_600_000],
])('%s without activity', (_, now, times, passed = 0) => {
  vi.advanceTimersByTime(passed)
  vi.setSystemTime(now)
  recordActivity('press')
  recordActivity('view')
  expect(listener).toHaveBeenCalledTimes(times)
})

test('fires at the first activity of a new day, even if the user was never away', () => {
  vi.setSystemTime(new Date(2026, 4, 4, 23, 58))
  recordActivity('press')
  listener.mockClear()
  vi.setSystemTime(new Date(2026, 4, 5, 0, 2))
  recordActivity('press')
  expect(listener).toHaveBeenCalledTimes(1)
})
