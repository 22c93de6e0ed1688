import { useSyncExternalStore } from 'react'

/** Returns the current time. The component re-renders when a new hour starts, or when the page becomes visible after that. */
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
