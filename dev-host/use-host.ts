import { useEffect, useReducer } from 'react'
import type { DevelopmentHost } from './host/development-host'

/** Draws the component again when the host has changed, at most once a frame however much passes. */
export function useHost(host: DevelopmentHost) {
  const [, draw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    let frame = requestAnimationFrame(draw)
    const stop = host.onChange(() => {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(draw)
    })
    return () => {
      cancelAnimationFrame(frame)
      stop()
    }
  }, [host])
}
