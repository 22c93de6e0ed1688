import { useEffect, useEffectEvent, useRef } from 'react'

/** Runs when a scrolled box has reached its end, and while its content leaves room on the screen. */
export function useScrollEnd<Box extends HTMLElement>(onEnd: (() => void) | undefined) {
  const ref = useRef<Box>(null)
  const look = useEffectEvent(() => {
    const box = ref.current
    // Offsets are fractions, hence the pixel.
    if (box && onEnd && box.scrollTop + box.clientHeight >= box.scrollHeight - 1) onEnd()
  })
  const isWaiting = onEnd !== undefined
  useEffect(() => {
    if (!isWaiting) return
    const drawn = requestAnimationFrame(look)
    return () => cancelAnimationFrame(drawn)
  }, [isWaiting])
  return { ref, onScroll: () => look() }
}
