import { useRef } from 'react'

/** What a control runs when it is pressed. While the promise that it may return is pending, further presses are dropped. */
export type Press = () => unknown

export function usePress(press: Press | undefined) {
  const running = useRef(false)

  return () => {
    if (!press || running.current) return
    const result = press()
    if (!(result instanceof Promise)) return
    running.current = true
    result.finally(() => {
      running.current = false
    })
  }
}
