import { useEffect, useEffectEvent, useRef } from 'react'

/**
 * Runs when a scrolled box has reached its end, and, not by scrolling, while its content leaves room on the screen. One scroll
 * counts once, although what comes and goes at the end lets it arrive there again and again.
 */
export function useEndReached<Box extends HTMLElement>(onEnd: ((byScrolling: boolean) => void) | undefined) {
  const ref = useRef<Box>(null)
  const scroll = useRef({ lastMoved: 0, hasArrived: false })

  const look = useEffectEvent((byScrolling: boolean) => {
    const box = ref.current
    // Offsets are fractions, hence the pixel.
    if (!box || !onEnd || box.scrollTop + box.clientHeight < box.scrollHeight - 1) return
    onEnd(byScrolling && !scroll.current.hasArrived)
    scroll.current.hasArrived ||= byScrolling
  })
  useEffect(() => {
    if (!onEnd) return
    const drawn = requestAnimationFrame(() => look(false))
    return () => cancelAnimationFrame(drawn)
  }, [onEnd])

  const onScroll = () => {
    const now = performance.now()
    if (now - scroll.current.lastMoved > pause) scroll.current.hasArrived = false
    scroll.current.lastMoved = now
    look(true)
  }
  return { ref, onScroll }
}

/** Milliseconds of rest that part one scroll from the next. */
const pause = 100
