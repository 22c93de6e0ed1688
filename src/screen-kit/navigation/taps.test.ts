import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { rowsOfTaps } from '../../design-system/press/rows-of-taps'
import { Presses } from '../../design-system/press/use-press'
import { endWait, holdTaps, taps } from './taps'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  taps.setState({ held: false })
})
afterEach(() => void vi.useRealTimers())

/** A finger on a control, if there is any; then some time passes. */
function tap(control: Presses | undefined, time: number, press = () => {}) {
  rowsOfTaps.note({ timeStamp: performance.now(), clientX: 180, clientY: 700 })
  rowsOfTaps.lift()
  control?.begin(press)
  vi.advanceTimersByTime(time)
}

test.each([
  ['isn’t held up, where it was for something else', new Presses(), false],
  ['doesn’t count on what comes, where it was in vain', undefined, true],
])('A tap while an order runs %s', (_, control, isHeld) => {
  tap(new Presses(), 400, () => new Promise(() => {}))
  tap(control, 100)
  endWait()
  expect(taps.getState().held).toBe(isHeld)
})

test.each([
  ['A calm tap reaches the page that the last one has opened', [], 340, false],
  ['A hasty row ends before the page that it has opened', [250, 250], 340, true],
])('%s', (_, gaps, rest, isHeld) => {
  vi.advanceTimersByTime(5000)
  tap(new Presses(), 20)
  holdTaps(200)
  for (const gap of gaps) {
    vi.advanceTimersByTime(gap - 20)
    tap(undefined, 20)
  }
  vi.advanceTimersByTime(rest - 20)
  expect(taps.getState().held).toBe(isHeld)
})

test('Whoever has tapped in vain while an order ran doesn’t press the page that it then opens', () => {
  vi.advanceTimersByTime(5000)
  tap(new Presses(), 400, () => new Promise(() => {}))
  tap(undefined, 100)
  endWait()
  holdTaps(200)
  vi.advanceTimersByTime(300)
  expect(taps.getState().held).toBe(true)
})
