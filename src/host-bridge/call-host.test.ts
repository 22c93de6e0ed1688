import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { within } from './call-host'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('A time limit counts what the phone was awake, and leaves a moment for what has come in its sleep', async () => {
  const ended = vi.fn()
  within(45_000, new Promise(() => {})).catch(ended)
  await vi.advanceTimersByTimeAsync(10_000)
  vi.setSystemTime(Date.now() + 600_000) // asleep
  await vi.advanceTimersByTimeAsync(34_000)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(3000)
  expect(ended).toHaveBeenCalledTimes(1)
})
