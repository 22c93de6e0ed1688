import { useLayoutEffect, useRef, useState } from 'react'
import { minVisibleHeight } from './draggable-sheet'

/** Pixels between the header and the collapsed sheet. */
const gap = 20

/** Measures the distance from the top of the screen to the collapsed sheet. */
export function useCollapsedOffset() {
  const containerRef = useRef<HTMLDivElement>(null)
  const headerRef = useRef<HTMLDivElement>(null)
  const [collapsedOffset, setCollapsedOffset] = useState<number>()

  useLayoutEffect(() => {
    const measure = () => {
      if (!containerRef.current || !headerRef.current) return
      setCollapsedOffset(
        Math.min(headerRef.current.offsetHeight + gap, containerRef.current.offsetHeight - minVisibleHeight),
      )
    }
    measure()
    const observer = new ResizeObserver(measure)
    if (containerRef.current) observer.observe(containerRef.current)
    if (headerRef.current) observer.observe(headerRef.current)
    return () => observer.disconnect()
  }, [])
  return { containerRef, headerRef, collapsedOffset }
}
