import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { goToHost, noticeUser, userIsBack } from './absence'

const hear = vi.fn()

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 4, 12) })
  noticeUser('view')
  const stop = userIsBack.listen(hear)
  return () => {
    stop()
    hear.mockClear()
  }
})
afterEach(() => void vi.useRealTimers())

test.each([
  ['a press and more of them', 3000, ['press', 'press', 'press'], 1],
  ['the view, and no more by a press', 3000, ['view', 'press'], 1],
  ['the view at last, where something was pressed before the host covered it', 3000, ['press', 'view', 'view'], 2],
  ['the view alone, where nothing can have been done there', 1000, ['press', 'view'], 1],
] as const)('Who comes back from the host is known by %s', (_, duration, signs, times) => {
  goToHost()
  vi.advanceTimersByTime(duration)
  for (const sign of signs) noticeUser(sign)
  expect(hear).toHaveBeenCalledTimes(times)
})

test.each([
  ['a moment', new Date(2026, 4, 4, 12, 9), 0],
  ['long', new Date(2026, 4, 4, 12, 11), 1],
  ['days', new Date(2026, 4, 6, 12, 5), 1],
  ['an hour, while the clock was set back,', new Date(2026, 4, 4, 11), 1, 3_600_000],
])('Without the host, who was away for %s is told of accordingly', (_, now, times, passed = 0) => {
  vi.advanceTimersByTime(passed)
  vi.setSystemTime(now)
  noticeUser('press')
  noticeUser('view')
  expect(hear).toHaveBeenCalledTimes(times)
})

test('Another day is another day, also for who has never been away', () => {
  vi.setSystemTime(new Date(2026, 4, 4, 23, 58))
  noticeUser('press')
  hear.mockClear()
  vi.setSystemTime(new Date(2026, 4, 5, 0, 2))
  noticeUser('press')
  expect(hear).toHaveBeenCalledTimes(1)
})
