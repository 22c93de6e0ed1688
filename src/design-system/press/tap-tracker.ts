/** What fingers press. Taps in quick succession on one spot are one row, and mean one wish, however many they are. */
export const tapTracker = {
  tapCount: 0,
  sequenceId: 0,
  /** Taps on one spot mean the same, also calm ones. */
  intent: 0,
  lastTapTime: Number.NEGATIVE_INFINITY,
  position: { x: 0, y: 0 },
  /** What stood there then. */
  target: null as Element | null,
  /** The latest row has more than one tap. */
  isRapid: false,
  /** The latest tap has pressed nothing, or only what was pressed already: who taps on like this is waiting. */
  wasIgnored: false,

  /** Called for each finger that comes down. */
  handlePointerDown({ timeStamp, clientX: x, clientY: y }: Pick<PointerEvent, 'timeStamp' | 'clientX' | 'clientY'>) {
    if (Math.hypot(x - tapTracker.position.x, y - tapTracker.position.y) >= 40) tapTracker.endSequence()
    else watchTarget()
    tapTracker.isRapid = timeStamp - tapTracker.lastTapTime < maxTapInterval
    if (!tapTracker.isRapid) tapTracker.sequenceId++
    tapTracker.tapCount++
    tapTracker.lastTapTime = timeStamp
    tapTracker.position = { x, y }
    tapTracker.target = controlAt(tapTracker.position)
    watchTarget()
  },

  /** Called for each click, before what is pressed hears of that. Until then, nobody knows whether a tap is in vain. */
  handleClick() {
    tapTracker.wasIgnored = true
  },

  /** Who taps elsewhere, scrolls, or types in between, has another wish. */
  endSequence() {
    tapTracker.intent++
    tapTracker.wasIgnored = false
    tapTracker.lastTapTime = Number.NEGATIVE_INFINITY
    suppressedUntil.here = 0
    if (document.documentElement.hasAttribute('data-taps-suppressed')) updateSuppression()
  },

  /** The row to which what is pressed now belongs; a key belongs to none. */
  currentSequence: () => (performance.now() - tapTracker.lastTapTime < 1000 ? tapTracker.sequenceId : undefined),
}

/**
 * Something else has come to stand under the finger. Nobody means what has been there for less than a moment, and a hasty row ends where
 * it began: until both are over, nothing can be pressed, though all scrolls. The stylesheets know the mark.
 */
export function suppressTaps(milliseconds = 250) {
  const begin = () => {
    suppressedUntil.anywhere = Math.max(suppressedUntil.anywhere, performance.now() + milliseconds)
    updateSuppression()
  }
  begin()
  if (milliseconds > 0) requestAnimationFrame(begin) // it is seen only then
}

/** The same for what was drawn anew in place: it holds only what stands now where something else could be pressed `before`. */
export function suppressTapsOnChanged(before: ReturnType<typeof visibleControls>) {
  const changed = new Set(visibleControls().filter((control, spot) => before[spot] && control !== before[spot]))
  const mark = (isHeld: boolean) => {
    for (const control of changed) control?.toggleAttribute('data-taps-suppressed', isHeld)
  }
  mark(true)
  setTimeout(mark, 250, false)
}

/** What can be pressed, by spots over the whole screen that no finger misses. */
export function visibleControls() {
  const controls: (Element | null)[] = []
  for (let y = 12; y < innerHeight; y += 24)
    for (let x = 20; x < innerWidth; x += 40) controls.push(controlAt({ x, y }))
  return controls
}

/**
 * The same for the end of what one has waited for. Nobody means the same `intent` anew before its end was there for a moment, and who has
 * tapped in vain meanwhile may do so once more.
 */
export function suppressTapsAfterWait(intent?: number) {
  if (!tapTracker.wasIgnored && intent !== tapTracker.intent) return
  suppressedUntil.here = Math.max(performance.now() + 200, tapTracker.wasIgnored ? tapTracker.lastTapTime + 700 : 0)
  updateSuppression()
}

/** While a row may go on: what it began on may give way to something else. */
function watchTarget() {
  cancelAnimationFrame(frame)
  if (performance.now() >= tapTracker.lastTapTime + maxTapInterval) return
  if (controlAt(tapTracker.position) !== tapTracker.target) suppressTaps(0)
  else frame = requestAnimationFrame(watchTarget)
}
let frame = 0

/** Until when nothing can be pressed, and until when nothing on the spot of the latest taps. */
const suppressedUntil = { anywhere: 0, here: 0 }

function updateSuppression() {
  clearTimeout(timer)
  // Who is hasty isn't regular.
  const endOfRow = tapTracker.lastTapTime + (tapTracker.isRapid ? 500 : maxTapInterval)
  const left = Math.max(suppressedUntil.anywhere, suppressedUntil.here, endOfRow) - performance.now()
  document.documentElement.toggleAttribute('data-taps-suppressed', left > 0)
  if (left > 0) timer = setTimeout(updateSuppression, left)
}
let timer: ReturnType<typeof setTimeout> | undefined

const controlAt = ({ x, y }: { x: number; y: number }) => {
  const at = document.elementFromPoint(x, y)
  return at?.closest('label') ?? at?.closest('button, input, select, summary, [data-card]') ?? null
}

/** Milliseconds that end a row. */
const maxTapInterval = 330
