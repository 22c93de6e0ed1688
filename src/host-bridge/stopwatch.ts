/**
 * Returns a function that returns the milliseconds since this call. They are measured with two clocks, and the larger result counts:
 * `performance.now()` may pause during device sleep, and `Date.now()` changes when the user sets the clock.
 */
export function stopwatch(): () => number {
  const [startDate, startTime] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - startDate, performance.now() - startTime)
}
