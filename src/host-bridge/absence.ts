import { stopwatch } from './stopwatch'

/**
 * Heard when somebody is back before the module and what it shows may no longer be so: the host had taken over, nobody was there for
 * long, or another day has begun. A page whose row names this in `reloadOn` is read anew.
 */
export const userIsBack = {
  listen(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
const listeners = new Set<() => void>()

/** The host was asked to take over, and the module wasn't seen anew since. */
let timeInHost: { readonly duration: () => number; isOver: boolean } | undefined

export function goToHost() {
  timeInHost = { duration: stopwatch(), isOver: false }
}

let noticed = { day: new Date().toDateString(), ago: stopwatch() }

/** Somebody is there: the module comes to be seen, or something is pressed. */
export function noticeUser(sign: 'view' | 'press') {
  const day = new Date().toDateString()
  const wasAway = noticed.ago() > longest || day !== noticed.day
  noticed = { day, ago: stopwatch() }
  if (isBackFromHost(sign) || wasAway) for (const listener of [...listeners]) listener()
}
const longest = 10 * 60_000

/** Not every host hides the module's document, and some take a while to cover it. So each sign counts, but only once. */
function isBackFromHost(sign: 'view' | 'press') {
  const time = timeInHost
  if (!time) return false
  if (sign === 'view') timeInHost = undefined
  else if (time.isOver || time.duration() < shortestTime) return false
  time.isOver = true
  return true
}
/** Whoever presses something sooner has done nothing in the host. */
const shortestTime = 2500
