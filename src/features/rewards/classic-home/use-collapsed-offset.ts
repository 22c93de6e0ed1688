import { useLayoutEffect, useRef, useState } from 'react'
import { minVisibleHeight } from './sliding-panel'

/** Pixels between the header and the panel. */
const gap = 20

/** Measures where the collapsed panel begins: below the header, or higher if too little of the panel would be visible. */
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
