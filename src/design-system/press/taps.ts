/** What fingers press. Taps in quick succession on one spot are one row, and mean one wish, however many they are. */
export const taps = {
  count: 0,
  rows: 0,
  /** Taps on one spot mean the same, also calm ones. */
  intent: 0,
  latest: Number.NEGATIVE_INFINITY,
  spot: { x: 0, y: 0 },
  /** What stood there then. */
  control: null as Element | null,
  /** The latest row has more than one tap. */
  isHasty: false,
  /** The latest tap has pressed nothing, or only what was pressed already: who taps on like this is waiting. */
  isInVain: false,

  /** Called for each finger that comes down. */
  note({ timeStamp, clientX: x, clientY: y }: Pick<PointerEvent, 'timeStamp' | 'clientX' | 'clientY'>) {
    if (Math.hypot(x - taps.spot.x, y - taps.spot.y) >= 40) taps.endRow()
    else watchSpot()
    taps.isHasty = timeStamp - taps.latest < restOfFinger
    if (!taps.isHasty) taps.rows++
    taps.count++
    taps.latest = timeStamp
    taps.spot = { x, y }
    taps.control = controlAt(taps.spot)
    watchSpot()
  },

  /** Called for each click, before what is pressed hears of that. Until then, nobody knows whether a tap is in vain. */
  click() {
    taps.isInVain = true
  },

  /** Who taps elsewhere, scrolls, or types in between, has another wish. */
  endRow() {
    taps.intent++
    taps.isInVain = false
    taps.latest = Number.NEGATIVE_INFINITY
    held.here = 0
    if (document.documentElement.hasAttribute('data-held')) hold()
  },

  /** The row to which what is pressed now belongs; a key belongs to none. */
  current: () => (performance.now() - taps.latest < 1000 ? taps.rows : undefined),
}

/**
 * Something else has come to stand under the finger. Nobody means what has been there for less than a moment, and a hasty row ends where
 * it began: until both are over, nothing can be pressed, though all scrolls. The stylesheets know the mark.
 */
export function suppressTaps(milliseconds = 250) {
  const begin = () => {
    held.anywhere = Math.max(held.anywhere, performance.now() + milliseconds)
    hold()
  }
  begin()
  if (milliseconds > 0) requestAnimationFrame(begin) // it is seen only then
}

/** The same for what was drawn anew in place: it holds only what stands now where something else could be pressed `before`. */
export function holdWhatHasChanged(before: ReturnType<typeof controlsInSight>) {
  const changed = new Set(controlsInSight().filter((control, spot) => before[spot] && control !== before[spot]))
  const mark = (isHeld: boolean) => {
    for (const control of changed) control?.toggleAttribute('data-held', isHeld)
  }
  mark(true)
  setTimeout(mark, 250, false)
}

/** What can be pressed, by spots over the whole screen that no finger misses. */
export function controlsInSight() {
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
  if (!taps.isInVain && intent !== taps.intent) return
  held.here = Math.max(performance.now() + 200, taps.isInVain ? taps.latest + 700 : 0)
  hold()
}

/** While a row may go on: what it began on may give way to something else. */
function watchSpot() {
  cancelAnimationFrame(frame)
  if (performance.now() >= taps.latest + restOfFinger) return
  if (controlAt(taps.spot) !== taps.control) suppressTaps(0)
  else frame = requestAnimationFrame(watchSpot)
}
let frame = 0

/** Until when nothing can be pressed, and until when nothing on the spot of the latest taps. */
const held = { anywhere: 0, here: 0 }

function hold() {
  clearTimeout(timer)
  // Who is hasty isn't regular.
  const endOfRow = taps.latest + (taps.isHasty ? 500 : restOfFinger)
  const left = Math.max(held.anywhere, held.here, endOfRow) - performance.now()
  document.documentElement.toggleAttribute('data-held', left > 0)
  if (left > 0) timer = setTimeout(hold, left)
}
let timer: ReturnType<typeof setTimeout> | undefined

const controlAt = ({ x, y }: { x: number; y: number }) => {
  const at = document.elementFromPoint(x, y)
  return at?.closest('label') ?? at?.closest('button, input, select, summary, [data-card]') ?? null
}

/** Milliseconds that end a row. */
const restOfFinger = 330
