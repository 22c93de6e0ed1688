import { useLayoutEffect } from 'react'
import { holdTaps } from './taps'

/** For what comes over other things by itself, or moves them. */
export const useHeldTaps = () =>
  useLayoutEffect(() => {
    holdTaps()
    return () => holdTaps(0)
  }, [])
