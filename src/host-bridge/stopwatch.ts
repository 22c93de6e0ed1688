/**
 * Returns a function that returns the elapsed milliseconds. Compares two clocks, because `performance.now()` may pause during device sleep.
 */
export function stopwatch(): () => number {
  const [startDate, startTime] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - startDate, performance.now() - startTime)
}
