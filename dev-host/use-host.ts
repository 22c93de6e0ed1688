import { useEffect, useReducer } from 'react'
import type { DevelopmentHost } from './host/development-host'

/** Re-renders the component when the state of the host changes, at most once per frame. */
export function useHost(host: DevelopmentHost) {
  const [, rerender] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    let frame = requestAnimationFrame(rerender)
    const unsubscribe = host.onChange(() => {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(rerender)
    })
    return () => {
      cancelAnimationFrame(frame)
      unsubscribe()
    }
  }, [host])
}
