import { useSyncExternalStore } from 'react'

/** The time, for what depends on the hour or the day: that is drawn anew when another hour has begun, also in the phone's sleep. */
export function useNow(): Date {
  useSyncExternalStore(watchClock, () => new Date().setMinutes(0, 0, 0))
  return new Date()
}

function watchClock(look: () => void) {
  const timer = setInterval(look, 10_000)
  document.addEventListener('visibilitychange', look)
  return () => {
    clearInterval(timer)
    document.removeEventListener('visibilitychange', look)
  }
}
