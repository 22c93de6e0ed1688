import { stopwatch } from './stopwatch'

/**
 * Fires when the data on the screen may be outdated, because the user returns from a screen of the host, after ten minutes without
 * activity, or on another day. Routes that list this signal in `reloadOn` then refetch their data.
 */
export const userReturned = {
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
const listeners = new Set<() => void>()

/** The time since the user was sent to a screen of the host. Undefined once the module is visible again. */
let absence: { readonly duration: () => number; hasEnded: boolean } | undefined

/** Called when the host is about to cover the module with a screen on which the user may change data. */
export function expectUserReturn() {
  absence = { duration: stopwatch(), hasEnded: false }
}

let lastActivity = { day: new Date().toDateString(), age: stopwatch() }

export function recordActivity(type: 'view' | 'press') {
  const day = new Date().toDateString()
  const wasAway = lastActivity.age() > maxIdleTime || day !== lastActivity.day
  lastActivity = { day, age: stopwatch() }
  if (endsAbsence(type) || wasAway) for (const listener of [...listeners]) listener()
}
const maxIdleTime = 10 * 60_000

/**
 * The user has certainly returned when the module becomes visible again (`view`). Some hosts cover the module without hiding its document,
 * so a `press` counts as well. That press may have come before a slow host covered the module, so a later `view` counts again.
 */
function endsAbsence(type: 'view' | 'press') {
  const current = absence
  if (!current) return false
  if (type === 'view') absence = undefined
  else if (current.hasEnded || current.duration() < minAbsence) return false
  current.hasEnded = true
  return true
}
/** Milliseconds. In less time, the user can't have changed anything on a screen of the host. */
const minAbsence = 2500
