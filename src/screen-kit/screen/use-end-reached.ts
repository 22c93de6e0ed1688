import { useEffect, useEffectEvent, useRef } from 'react'

/**
 * Calls `onEndReached` when the user has scrolled to the end, or if the content is too short to scroll. `byScrolling` is true at most once
 * per scroll gesture.
 */
export function useEndReached<T extends HTMLElement>(onEndReached: ((byScrolling: boolean) => void) | undefined) {
  const ref = useRef<T>(null)
  const gesture = useRef({ lastScrollTime: 0, hasReachedEnd: false })

  const checkPosition = useEffectEvent((byScrolling: boolean) => {
    const element = ref.current
    // `scrollTop` can be a fraction, so the position may differ by one pixel.
    if (!element || !onEndReached || element.scrollTop + element.clientHeight < element.scrollHeight - 1) return
    onEndReached(byScrolling && !gesture.current.hasReachedEnd)
    gesture.current.hasReachedEnd ||= byScrolling
  })
  // Runs after each render, because the content may have changed.
  useEffect(() => {
    if (!onEndReached) return
    const frame = requestAnimationFrame(() => checkPosition(false))
    return () => cancelAnimationFrame(frame)
  })

  const onScroll = () => {
    const now = performance.now()
    if (now - gesture.current.lastScrollTime > maxScrollInterval) gesture.current.hasReachedEnd = false
    gesture.current.lastScrollTime = now
    checkPosition(true)
  }
  return { ref, onScroll }
}

/** The maximum number of milliseconds between two scroll events of the same gesture. */
const maxScrollInterval = 100
