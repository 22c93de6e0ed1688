interface Range {
  /** From one limit to the next, and the smallest one. */
  readonly step: number
  readonly max: number
}

/**
 * Where a limit goes when the thumb is dragged: step by step, down to the smallest one near the bottom and up to the highest near
 * the top. Undefined where it stays.
 */
export function snapLimit(dragged: number, limit: number, { step, max: most }: Range, steps = 1): number | undefined {
  if (dragged < limit && dragged <= 2 * step) return step
  if (dragged > limit && dragged >= most - step) return most
  const away = Math.min(Math.round(Math.abs(dragged - limit) / step), steps)
  return away === 0 ? undefined : limit + Math.sign(dragged - limit) * away * step
}
