import { useEffect, useEffectEvent, useRef } from 'react'

/** Runs when a scrolled box has reached its end, and, not by scrolling, while its content leaves room on the screen. */
export function useScrollEnd<Box extends HTMLElement>(onEnd: ((byScrolling: boolean) => void) | undefined) {
  const ref = useRef<Box>(null)
  const look = useEffectEvent((byScrolling: boolean) => {
    const box = ref.current
    // Offsets are fractions, hence the pixel.
    if (box && onEnd && box.scrollTop + box.clientHeight >= box.scrollHeight - 1) onEnd(byScrolling)
  })
  useEffect(() => {
    if (!onEnd) return
    const drawn = requestAnimationFrame(() => look(false))
    return () => cancelAnimationFrame(drawn)
  }, [onEnd])
  return { ref, onScroll: () => look(true) }
}
