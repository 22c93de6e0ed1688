/**
 * Prevents accidental taps on controls that have just appeared under the user's finger:
 *
 * 1. When new content appears, taps are ignored for 250 ms (`suppressTaps`).
 * 2. If another control appears right after a tap, further rapid taps are ignored (`watchControl`).
 * 3. After a request, taps are ignored where the user tapped last (`suppressTapsAfterWait`, `loadInPlace`).
 *
 * Rules 2 and 3 end when the user taps elsewhere on the screen. Scrolling always works.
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

  /** The click handler of the control runs later, and sets `wasIgnored` to false if the tap has an effect. */
  handleClick() {
    tapTracker.series.wasIgnored = true
  },

  /** Called when the user taps elsewhere, scrolls or types. */
  endSeries() {
    tapTracker.series = newSeries(tapTracker.series.x, tapTracker.series.y)
    if (document.documentElement.hasAttribute('data-taps-suppressed')) updateSuppression()
  },
}

/** Consecutive taps on the same spot of the screen. */
interface TapSeries {
  x: number
  y: number
  lastTapTime: number
  /** True if the time between the last two taps was shorter than `maxTapInterval`. */
  isRapid: boolean
  control: Element | null
  /** True if the last tap had no effect, for example on a button that is still loading. */
  wasIgnored: boolean
  suppressedUntil: number
}

function newSeries(x: number, y: number): TapSeries {
  return { x, y, lastTapTime: -Infinity, isRapid: false, control: null, wasIgnored: false, suppressedUntil: 0 }
}

/** Prevents accidental taps on content that has just appeared. If the user is tapping rapidly, also ignores taps until the next pause. */
export function suppressTaps(milliseconds = 250) {
  const suppress = () => {
    suppressedUntil = Math.max(suppressedUntil, performance.now() + milliseconds)
    updateSuppression()
  }
  suppress()
  if (milliseconds > 0) requestAnimationFrame(suppress) // the content becomes visible with the next frame
}

/** After an update, briefly ignores taps on controls that have moved to the place of others, so that the user doesn't tap them by accident. */
export function suppressTapsOnNewControls(previous: ControlPositions) {
  const others = [...previous]
  const changed = Array.from(getControlPositions()).flatMap(([control, position]) => {
    const ownPosition = previous.get(control)
    if (ownPosition && isEqual(ownPosition, position)) return []
    const isNested = (other: Element) => control.contains(other) || (ownPosition && other.contains(control))
    if (!others.some(([other, place]) => !isNested(other) && overlap(place, position))) return []
    // A card also has a button behind its content.
    return control.matches('[data-card]') ? (control.parentElement ?? []) : control
  })
  const setSuppressed = (isSuppressed: boolean) => {
    for (const control of changed) control.toggleAttribute('data-taps-suppressed', isSuppressed)
  }
  setSuppressed(true)
  setTimeout(setSuppressed, 250, false)
}

/** The controls on the screen. */
export type ControlPositions = ReadonlyMap<Element, DOMRect>

export function getControlPositions(): ControlPositions {
  const positions = new Map<Element, DOMRect>()
  for (const element of document.querySelectorAll(`label, ${controls}`)) {
    if (!element.checkVisibility({ contentVisibilityAuto: true })) continue // computing its position would be slow
    const position = element.getBoundingClientRect()
    const control = controlAt(position.x + position.width / 2, position.y + position.height / 2)
    const isCard = control?.matches('[data-card]') && control === element.nextElementSibling
    if (control && (control === element || isCard)) positions.set(control, position)
  }
  return positions
}

const isEqual = (a: DOMRect, b: DOMRect) => a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height

/** Ignores an overlap that is too small for a finger. */
const overlap = (a: DOMRect, b: DOMRect) =>
  Math.min(a.right, b.right) - Math.max(a.left, b.left) > 8 && Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > 8

/**
 * Ignores taps for a moment after a request, because an impatient user may still be tapping where the result appears. Has no effect if the
 * user has tapped elsewhere since the start of the request. `tapInterval` is the minimum time since the last tap.
 */
export function suppressTapsAfterWait(seriesAtStart?: TapSeries, tapInterval = tapTracker.series.wasIgnored ? 700 : 0) {
  const { series } = tapTracker
  if (!series.wasIgnored && series !== seriesAtStart) return
  series.suppressedUntil = Math.max(performance.now() + 200, series.lastTapTime + tapInterval)
  updateSuppression()
}

/**
 * Runs the press handler of a button that is replaced or covered by the content that it loads, such as "Retry". If the user taps the button
 * twice, the second tap doesn't press the new content.
 */
export function loadInPlace<T>(load: () => Promise<T>): Promise<T> {
  const { series } = tapTracker
  const result = load()
  const suppress = () => {
    const hasFailedAgain = document.elementFromPoint(series.x, series.y)?.closest('[role=alert]')
    if (!hasFailedAgain) suppressTapsAfterWait(series, 900)
  }
  const finish = () => requestAnimationFrame(suppress) // the content has rendered, but isn't visible yet
  result.then(finish, finish)
  return result
}

/** Loads the content that replaces the pressed button. The promise resolves when the content has loaded. */
export type RetryHandler = () => Promise<unknown>

/** After a tap, watches whether another control appears under the finger. If so, ignores further rapid taps. */
function watchControl() {
  cancelAnimationFrame(frame)
  const { x, y, control, lastTapTime } = tapTracker.series
  if (performance.now() >= lastTapTime + maxTapInterval) return
  if (controlAt(x, y) !== control) suppressTaps(0)
  else frame = requestAnimationFrame(watchControl)
}
let frame = 0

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
  return element?.closest('label') ?? element?.closest(`${controls}, [data-card]`) ?? null
}
const controls = 'button, input, select, summary'

/** Maximum time between two rapid taps, in milliseconds. */
const maxTapInterval = 330
