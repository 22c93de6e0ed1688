import { stopwatch } from './stopwatch'

/**
 * Emits when the data on the screen may be outdated: when the user returns from a screen of the host, after ten minutes without activity,
 * and on a new day. Pages whose route lists it in `refetchOn` then refetch their data.
 */
export const userReturned = {
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
const listeners = new Set<() => void>()

/** Set from the moment when the host covers the module until the module becomes visible again. */
let absence: { readonly duration: () => number; hasEmitted: boolean } | undefined

/** Called when the host is about to cover the module with a screen on which the user may change data. */
export function expectUserReturn() {
  absence = { duration: stopwatch(), hasEmitted: false }
}

let lastActivity = { day: new Date().toDateString(), age: stopwatch() }

/** `view`: the module has become visible. `press`: the user has pressed something. */
type Activity = 'view' | 'press'

export function recordActivity(type: Activity) {
  const day = new Date().toDateString()
  const wasAway = lastActivity.age() > maxIdleTime || day !== lastActivity.day
  lastActivity = { day, age: stopwatch() }
  if (endsAbsence(type) || wasAway) for (const listener of [...listeners]) listener()
}
const maxIdleTime = 10 * 60_000

/** True if the activity shows that the user has returned from a screen of the host. */
function endsAbsence(type: Activity) {
  if (!absence) return false
  if (type === 'view') {
    absence = undefined
    return true
  }
  // Some hosts cover the module without hiding its document. No `view` follows then, but a press shows that the user is back.
  if (absence.hasEmitted || absence.duration() < minAbsence) return false
  // The absence still ends with the next `view`, because the press may have happened before a slow host covered the module.
  absence.hasEmitted = true
  return true
}
/** In milliseconds. Earlier presses don't count, because the user can't have changed data in the host so fast. */
const minAbsence = 2500
