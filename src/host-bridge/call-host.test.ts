import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SilenceError, within } from './call-host'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([
  ['is heard where it has come in the phone’s sleep', 'answer', 'answer'],
  ['isn’t waited for any longer where it hasn’t', undefined, expect.any(SilenceError)],
])('Whatever the phone’s clock says, an answer %s', async (_, answer, expected) => {
  const end = vi.fn()
  let hear = (_: string) => {}
  within(45_000, new Promise<string>(resolve => (hear = resolve))).then(end, end)
  await vi.advanceTimersByTimeAsync(10_000)
  const awake = performance.now
  vi.spyOn(performance, 'now').mockImplementation(() => awake() + 600_000) // asleep
  vi.setSystemTime(Date.now() - 3_600_000)
  await vi.advanceTimersByTimeAsync(35_500)
  expect(end).not.toHaveBeenCalled()
  if (answer) hear(answer)
  await vi.advanceTimersByTimeAsync(5000)
  expect(end.mock.calls).toEqual([[expected]])
})
