import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TimeoutError, withTimeout } from './call-host'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([
  ['resolves with an answer that arrived during device sleep', 'answer', 'answer'],
  ['rejects 5 seconds after wake-up without an answer', undefined, expect.any(TimeoutError)],
])('withTimeout %s, even if the clock was set back', async (_, answer, expected) => {
  const settled = vi.fn()
  let resolveAnswer = (_: string) => {}
  withTimeout(45_000, new Promise<string>(resolve => (resolveAnswer = resolve))).then(settled, settled)
  await vi.advanceTimersByTimeAsync(10_000)
  const awake = performance.now
  vi.spyOn(performance, 'now').mockImplementation(() => awake() + 600_000) // device sleep
  vi.setSystemTime(Date.now() - 3_600_000)
  await vi.advanceTimersByTimeAsync(35_500)
  expect(settled).not.toHaveBeenCalled()
  if (answer) resolveAnswer(answer)
  await vi.advanceTimersByTimeAsync(5000)
  expect(settled.mock.calls).toEqual([[expected]])
})
