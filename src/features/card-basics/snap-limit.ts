interface Range {
  /** The slider's step, which is also the minimum. */
  readonly step: number
  readonly max: number
}

/**
 * Converts a slider value to a new spending limit, or to undefined if the limit stays the same. The limit changes by whole steps, and
 * becomes the minimum or maximum near the ends of the slider.
 */
export function snapLimit(value: number, limit: number, { step, max }: Range, maxSteps = 1): number | undefined {
  if (value < limit && value <= 2 * step) return step
  if (value > limit && value >= max - step) return max
  const steps = Math.min(Math.round(Math.abs(value - limit) / step), maxSteps)
  return steps === 0 ? undefined : limit + Math.sign(value - limit) * steps * step
}
