import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TimeoutError, withTimeout } from './call-host'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([
  ['resolves with a reply that arrived during device sleep', 'reply', 'reply'],
  ['rejects 5 seconds after wake-up without a reply', undefined, expect.any(TimeoutError)],
])('withTimeout %s, even if the clock was set back', async (_, reply, expected) => {
  const settled = vi.fn()
  let resolveReply = (_: string) => {}
  withTimeout(45_000, new Promise<string>(resolve => (resolveReply = resolve))).then(settled, settled)
  await vi.advanceTimersByTimeAsync(10_000)
  const originalNow = performance.now
  vi.spyOn(performance, 'now').mockImplementation(() => originalNow() + 600_000) // device sleep
  vi.setSystemTime(Date.now() - 3_600_000)
  await vi.advanceTimersByTimeAsync(35_500)
  expect(settled).not.toHaveBeenCalled()
  if (reply) resolveReply(reply)
  await vi.advanceTimersByTimeAsync(5000)
  expect(settled.mock.calls).toEqual([[expected]])
})
