/**
 * Returns a function that gives the elapsed milliseconds. `performance.now()` may pause during device sleep, and `Date.now()`
 * jumps when the user sets the clock back, so the larger difference counts.
 */
export function stopwatch(): () => number {
  const [begin, start] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - begin, performance.now() - start)
}
