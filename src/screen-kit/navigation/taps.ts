import { createStore } from 'zustand/vanilla'

/** While taps are held, they reach nothing. */
export const taps = createStore(() => ({ held: false }))

let count = 0
let latest = Number.NEGATIVE_INFINITY

/** Called for each finger that comes down. */
export function noteTap() {
  count++
  latest = performance.now()
}

/**
 * Who keeps tapping while something runs doesn't mean what then comes to stand under the finger: call the returned function when it
 * has come.
 */
export function beginRowOfTaps(): () => void {
  const before = count
  return () => count > before && holdTaps(latest + pause - performance.now())
}

/** Something has changed under a finger that may be about to press. The taps of a hasty row are held until it rests. */
export function holdTaps(milliseconds = pause) {
  if (milliseconds <= 0) return
  taps.setState({ held: true })
  clearTimeout(timer)
  timer = setTimeout(() => {
    taps.setState({ held: false })
    holdTaps(latest + pause - performance.now())
  }, milliseconds)
}
let timer: ReturnType<typeof setTimeout> | undefined

/** Milliseconds of rest that end a row of taps. */
const pause = 700
