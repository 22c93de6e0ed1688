/**
 * Returns a function that returns the elapsed milliseconds. `performance.now()` may pause during device sleep, and `Date.now()` may
 * decrease when the user changes the clock. Therefore, the larger difference is used.
 */
export function stopwatch(): () => number {
  const [startDate, startTime] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - startDate, performance.now() - startTime)
}
