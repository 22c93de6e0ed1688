/**
 * Starts to measure a time, and gives what says how many milliseconds it is by now. The browser's own count may stand still while the
 * phone sleeps, and the phone's clock can be set back: the one that has gone further counts.
 */
export function stopwatch(): () => number {
  const [begin, start] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - begin, performance.now() - start)
}
