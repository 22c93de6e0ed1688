import { useLayoutEffect, useRef, useState } from 'react'
import { minVisibleHeight } from './sliding-panel'

/** Between the header's end and the panel. */
const gap = 20

/** How far from the top the panel rests: below the header, as long as enough of it is seen. */
export function useCollapsedOffset() {
  const home = useRef<HTMLDivElement>(null)
  const header = useRef<HTMLDivElement>(null)
  const [rest, setRest] = useState<number>()

  useLayoutEffect(() => {
    const measure = () => {
      if (!home.current || !header.current) return
      setRest(Math.min(header.current.offsetHeight + gap, home.current.offsetHeight - minVisibleHeight))
    }
    measure()
    const sizes = new ResizeObserver(measure)
    if (home.current) sizes.observe(home.current)
    if (header.current) sizes.observe(header.current)
    return () => sizes.disconnect()
  }, [])
  return { home, header, rest }
}
