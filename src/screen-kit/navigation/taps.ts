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
 * hasty row ends where it began.
 */
export function holdTaps(rest = longRest, since = performance.now()) {
  clearTimeout(timer)
  const left = Math.max(since + rest, rowsOfTaps.latestTap + Math.max(rest, rowsOfTaps.rest())) - performance.now()
  taps.setState({ held: left > 0 })
  if (left <= 0) return
  const before = rowsOfTaps.taps
  timer = setTimeout(() => (rowsOfTaps.taps > before ? holdTaps(rest, since) : taps.setState({ held: false })), left)
}
let timer: ReturnType<typeof setTimeout> | undefined

/** Milliseconds. */
const longRest = 700
