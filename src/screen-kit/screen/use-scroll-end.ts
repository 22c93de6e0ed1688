import type { UIEvent } from 'react'

/** Runs when a scrolled box has reached its end. Offsets are fractions, hence the pixel. */
export const useScrollEnd =
  (onEnd: (() => void) | undefined) =>
  ({ currentTarget: box }: UIEvent<HTMLElement>) => {
    if (onEnd && box.scrollTop + box.clientHeight >= box.scrollHeight - 1) onEnd()
  }
