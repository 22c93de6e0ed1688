import { stopwatch } from './stopwatch'

/**
 * Emits when the data on the screen may be outdated, because the user returns from a screen of the host, after ten minutes without
 * activity, or on another day. Routes with `userReturned` in `refetchOn` then refetch their data.
 */
export const userReturned = {
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
const listeners = new Set<() => void>()

/** The time that the user has spent on a screen of the host. Undefined as soon as the module is visible again. */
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
 * True if the activity shows that the user has returned from the host. A `view` is certain: the module has become visible again. Some hosts
 * cover the module without hiding its document, so a `press` counts, too. But the user may have pressed something before a slow host has
 * covered the module, so the next `view` counts again.
 */
function endsAbsence(type: 'view' | 'press') {
  const current = absence
  if (!current) return false
  if (type === 'view') absence = undefined
  else if (current.hasEnded || current.duration() < minAbsence) return false
  current.hasEnded = true
  return true
}
/** In milliseconds. A shorter time isn't enough to change data on a screen of the host. */
const minAbsence = 2500
