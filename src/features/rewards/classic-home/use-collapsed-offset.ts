import { useLayoutEffect, useRef, useState } from 'react'
import { minVisibleHeight } from './draggable-sheet'

/** Pixels between the header and the collapsed panel. */
const gap = 20

/** Measures the distance from the top of the screen to the collapsed panel. If the header is too tall, the panel covers its bottom. */
export function useCollapsedOffset() {
  const home = useRef<HTMLDivElement>(null)
  const header = useRef<HTMLDivElement>(null)
  const [collapsedOffset, setCollapsedOffset] = useState<number>()

  useLayoutEffect(() => {
    const measure = () => {
      if (!home.current || !header.current) return
      setCollapsedOffset(Math.min(header.current.offsetHeight + gap, home.current.offsetHeight - minVisibleHeight))
    }
    measure()
    const observer = new ResizeObserver(measure)
    if (home.current) observer.observe(home.current)
    if (header.current) observer.observe(header.current)
    return () => observer.disconnect()
  }, [])
  return { home, header, collapsedOffset }
}
