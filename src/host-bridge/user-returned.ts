import { stopwatch } from './stopwatch'

/** Emits when the user returns from the host, or is active again after ten minutes or on a new day. Pages then refetch their data. */
export const userReturned = {
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
const listeners = new Set<() => void>()

/** Set while a native screen covers the module. */
let absence: { readonly duration: () => number; hasEmitted: boolean } | undefined

/** Called before the host shows a native screen on which the user may change data. */
export function expectUserReturn() {
  absence = { duration: stopwatch(), hasEmitted: false }
}

let lastActivity = { day: new Date().toDateString(), age: stopwatch() }

/** `visible`: the document has become visible. `input`: the user has tapped or typed. */
type Activity = 'visible' | 'input'

export function recordActivity(type: Activity) {
  const day = new Date().toDateString()
  const wasAway = lastActivity.age() > maxIdleTime || day !== lastActivity.day
  lastActivity = { day, age: stopwatch() }
  if (endsAbsence(type) || wasAway) for (const listener of [...listeners]) listener()
}
const maxIdleTime = 10 * 60_000

/** True if the activity shows that the user has returned from a native screen. */
function endsAbsence(type: Activity) {
  if (!absence) return false
  if (type === 'visible') {
    absence = undefined
    return true
  }
  // If the document wasn't hidden, only a tap shows that the user is back.
  if (absence.hasEmitted || absence.duration() < minAbsence) return false
  // Keep `absence`, because on a slow phone, the native screen may appear only after this tap.
  absence.hasEmitted = true
  return true
}
/** In milliseconds. The user can't have changed data on a native screen faster than this. */
const minAbsence = 2500
