/**
 * Starts a stopwatch, and returns a function that returns the elapsed milliseconds. Two clocks are compared, because `performance.now()`
 * may pause during device sleep, and `Date.now()` changes when the user sets the clock.
 */
export function stopwatch(): () => number {
  const [startDate, startTime] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - startDate, performance.now() - startTime)
}
