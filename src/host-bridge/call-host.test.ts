import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { within } from './call-host'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('A time limit counts what the phone was awake, whatever its clock says, and leaves a moment for what has come in its sleep', async () => {
  const ended = vi.fn()
  within(45_000, new Promise(() => {})).catch(ended)
  await vi.advanceTimersByTimeAsync(10_000)
  const awake = performance.now
  vi.spyOn(performance, 'now').mockImplementation(() => awake() + 600_000) // asleep
  vi.setSystemTime(Date.now() - 3_600_000)
  await vi.advanceTimersByTimeAsync(35_500)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1000)
  expect(ended).toHaveBeenCalledTimes(1)
})
