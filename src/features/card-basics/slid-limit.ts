interface Range {
  /** From one limit to the next, and the smallest one. */
  readonly step: number
  readonly most: number
}

/**
 * Where a limit goes when the thumb is dragged: step by step, to the smallest one near the bottom and to the highest near the
 * top. Undefined where it stays.
 */
export function slidLimit(dragged: number, limit: number, { step, most }: Range, steps = 1): number | undefined {
  if (dragged <= 2 * step) return step
  if (dragged >= most - step) return most
  const away = Math.trunc((dragged - limit) / step)
  return away === 0 ? undefined : limit + Math.max(-steps, Math.min(away, steps)) * step
}
