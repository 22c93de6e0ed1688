import { useSyncExternalStore } from 'react'

/** Returns the current time. The component re-renders at the start of each hour, or later if the phone was asleep at that time. */
export function useNow(): Date {
  useSyncExternalStore(subscribeToClock, () => new Date().setMinutes(0, 0, 0))
  return new Date()
}

function subscribeToClock(onTick: () => void) {
  const timer = setInterval(onTick, 10_000)
  document.addEventListener('visibilitychange', onTick)
  return () => {
    clearInterval(timer)
    document.removeEventListener('visibilitychange', onTick)
  }
}
