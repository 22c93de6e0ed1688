/** Taps in quick succession on one spot are one row, and mean one wish, however many they are. */
export const rowsOfTaps = {
  /** Of all taps so far. */
  taps: 0,
  latestTap: Number.NEGATIVE_INFINITY,
  spot: { x: 0, y: 0 },
  rows: 0,
  /** The latest row has more than one tap. */
  isHasty: false,
  /** The latest tap has pressed nothing, or only what was pressed already: who taps on like this is waiting. */
  isInVain: false,

  /** Called for each finger that comes down. */
  note({ timeStamp, clientX: x, clientY: y }: Pick<PointerEvent, 'timeStamp' | 'clientX' | 'clientY'>) {
    const isSameSpot = Math.hypot(x - rowsOfTaps.spot.x, y - rowsOfTaps.spot.y) < 40
    rowsOfTaps.isHasty = isSameSpot && timeStamp - rowsOfTaps.latestTap < restOfFinger
    rowsOfTaps.spot = { x, y }
    if (!rowsOfTaps.isHasty) rowsOfTaps.rows++
    rowsOfTaps.taps++
    rowsOfTaps.latestTap = timeStamp
  },

  /** Called when the finger goes up, before what it has pressed hears of that. Who only scrolls doesn't tap. */
  lift() {
    rowsOfTaps.isInVain = true
  },

  /** Who types in between has another wish. */
  end() {
    rowsOfTaps.latestTap = Number.NEGATIVE_INFINITY
  },

  /** Ends when no hasty row goes on. */
  async over() {
    while (rowsOfTaps.isHasty && performance.now() < rowsOfTaps.latestTap + rowsOfTaps.rest())
      await new Promise(resolve => setTimeout(resolve, 50))
  },

  /** Milliseconds without a tap after which the latest row counts as ended. Who is hasty isn't regular. */
  rest: () => (rowsOfTaps.isHasty ? 500 : restOfFinger),

  /** The row to which what is pressed now belongs; a key belongs to none. */
  current: () => (performance.now() - rowsOfTaps.latestTap < 1000 ? rowsOfTaps.rows : undefined),
}

/** Milliseconds that end a row. */
const restOfFinger = 300
