/**
 * Keeps fast and impatient taps from pressing a control that the user hasn't seen:
 *
 * 1. New content ignores taps for 250 ms after it appears (`suppressTaps`).
 * 2. Rapid taps on one spot press only the control that was there at the first tap (`watchControl`).
 * 3. After a request, the spot that the user tapped last ignores taps for another moment (`suppressTapsAfterWait`).
 *
 * Rules 2 and 3 don't apply to a tap elsewhere on the screen. Scrolling always works.
 */
export const tapTracker = {
  series: newSeries(0, 0),

  handlePointerDown({ timeStamp, clientX: x, clientY: y }: Pick<PointerEvent, 'timeStamp' | 'clientX' | 'clientY'>) {
    if (Math.hypot(x - tapTracker.series.x, y - tapTracker.series.y) >= 40) tapTracker.endSeries()
    else watchControl()
    const { series } = tapTracker
    const isRapid = timeStamp - series.lastTapTime < maxTapInterval
    Object.assign(series, { x, y, isRapid, lastTapTime: timeStamp, control: controlAt(x, y) })
    watchControl()
  },

  /** Runs before the click handlers of controls. They set `wasIgnored` to false if the tap has an effect. */
  handleClick() {
    tapTracker.series.wasIgnored = true
  },

  /** Called when the user taps elsewhere, scrolls or types. */
  endSeries() {
    tapTracker.series = newSeries(tapTracker.series.x, tapTracker.series.y)
    if (document.documentElement.hasAttribute('data-taps-suppressed')) updateSuppression()
  },
}

/** Consecutive taps on one spot of the screen. */
interface TapSeries {
  x: number
  y: number
  lastTapTime: number
  /** True if the latest tap followed the previous one within `maxTapInterval`. */
  isRapid: boolean
  /** The control at this spot during the latest tap. */
  control: Element | null
  /** True if the latest tap had no effect. The user is probably waiting. */
  wasIgnored: boolean
  /** Taps on this spot are ignored until this time. */
  suppressedUntil: number
}

function newSeries(x: number, y: number): TapSeries {
  return { x, y, lastTapTime: -Infinity, isRapid: false, control: null, wasIgnored: false, suppressedUntil: 0 }
}

/** Ignores all taps for a moment, and then until the user's rapid taps have ended. Call it when new content appears. */
export function suppressTaps(milliseconds = 250) {
  const suppress = () => {
    suppressedUntil = Math.max(suppressedUntil, performance.now() + milliseconds)
    updateSuppression()
  }
  suppress()
  if (milliseconds > 0) requestAnimationFrame(suppress) // the content becomes visible with the next frame
}

/** After a rerender, ignores taps on controls that have appeared in the place of others. Get `previous` from `visibleControls`. */
export function suppressTapsOnChanged(previous: ReturnType<typeof visibleControls>) {
  const changed = new Set(visibleControls().filter((control, index) => previous[index] && control !== previous[index]))
  const setSuppressed = (isSuppressed: boolean) => {
    for (const control of changed) control?.toggleAttribute('data-taps-suppressed', isSuppressed)
  }
  setSuppressed(true)
  setTimeout(setSuppressed, 250, false)
}

/** Returns the controls at the points of a grid that covers the screen. Its cells are smaller than any control. */
export function visibleControls() {
  const controls: (Element | null)[] = []
  for (let y = 12; y < innerHeight; y += 24) for (let x = 20; x < innerWidth; x += 40) controls.push(controlAt(x, y))
  return controls
}

/**
 * Call it when a request has finished. `seriesAtStart` is the `tapTracker.series` from before the request. If the user hasn't tapped
 * elsewhere since then, taps are ignored for 200 ms. If the user kept tapping during the request, they are ignored for longer.
 */
export function suppressTapsAfterWait(seriesAtStart?: TapSeries) {
  const { series } = tapTracker
  if (!series.wasIgnored && series !== seriesAtStart) return
  series.suppressedUntil = Math.max(performance.now() + 200, series.wasIgnored ? series.lastTapTime + 700 : 0)
  updateSuppression()
}

/** While more rapid taps may follow, checks in each frame whether another control has appeared at their spot. */
function watchControl() {
  cancelAnimationFrame(frame)
  const { x, y, control, lastTapTime } = tapTracker.series
  if (performance.now() >= lastTapTime + maxTapInterval) return
  if (controlAt(x, y) !== control) suppressTaps(0)
  else frame = requestAnimationFrame(watchControl)
}
let frame = 0

/** All taps are ignored until this time. */
let suppressedUntil = 0

function updateSuppression() {
  clearTimeout(timer)
  const { series } = tapTracker
  const endOfRapidTaps = series.lastTapTime + (series.isRapid ? 500 : maxTapInterval)
  const remaining = Math.max(suppressedUntil, series.suppressedUntil, endOfRapidTaps) - performance.now()
  document.documentElement.toggleAttribute('data-taps-suppressed', remaining > 0)
  if (remaining > 0) timer = setTimeout(updateSuppression, remaining)
}
let timer: ReturnType<typeof setTimeout> | undefined

function controlAt(x: number, y: number) {
  const element = document.elementFromPoint(x, y)
  return element?.closest('label') ?? element?.closest('button, input, select, summary, [data-card]') ?? null
}

/** Taps are rapid if they follow each other within this time, in milliseconds. */
const maxTapInterval = 330
