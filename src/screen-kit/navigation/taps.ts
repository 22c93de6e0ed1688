import { createStore } from 'zustand/vanilla'
import { rowsOfTaps } from '../../design-system/press/rows-of-taps'

/** While taps are held, they reach nothing. */
export const taps = createStore(() => ({ held: false }))

/** For the end of what one waits for: who was tapping in vain meanwhile doesn't mean what has now come to stand under the finger. */
export function endWait() {
  if (rowsOfTaps.isInVain) holdTaps(longRest, rowsOfTaps.latestTap)
}

/**
 * Something has changed under a finger that may be about to press: taps are held until none has come for so many milliseconds. So a
 * hasty row ends where it began. What is held for longer already stays so.
 */
export function holdTaps(rest = longRest, since = performance.now()) {
  if (!taps.getState().held) hold = { rest: 0, until: 0 }
  hold = { rest: Math.max(hold.rest, rest), until: Math.max(hold.until, since + rest) }
  waitForRest()
}
let hold = { rest: 0, until: 0 }

function waitForRest() {
  clearTimeout(timer)
  const end = Math.max(hold.until, rowsOfTaps.latestTap + Math.max(hold.rest, rowsOfTaps.rest()))
  const left = end - performance.now()
  taps.setState({ held: left > 0 })
  if (left > 0) timer = setTimeout(waitForRest, left)
}
let timer: ReturnType<typeof setTimeout> | undefined

/** Milliseconds. */
const longRest = 700
