import { useSyncExternalStore } from 'react'

/** Returns the current time, and re-renders the component when a new hour begins. */
export function useHourlyClock(): Date {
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
