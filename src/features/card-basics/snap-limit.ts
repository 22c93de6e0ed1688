interface Range {
  /** The step of the slider, which is also its minimum. */
  readonly step: number
  readonly max: number
}

/** Rounds the slider's value to a valid spending limit. Returns undefined if the limit doesn't change. */
export function snapLimit(value: number, limit: number, { step, max }: Range, maxSteps = 1): number | undefined {
  if (value < limit && value <= 2 * step) return step
  if (value > limit && value >= max - step) return max
  const steps = Math.min(Math.round(Math.abs(value - limit) / step), maxSteps)
  return steps === 0 ? undefined : limit + Math.sign(value - limit) * steps * step
}
