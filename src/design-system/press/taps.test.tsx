import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { show } from '../testing'
import { holdTaps, holdTapsInVain, taps } from './taps'
import { Presses } from './use-press'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  document.documentElement.removeAttribute('data-held')
  taps.endRow()
  show(<Place key="first" />)
})
afterEach(() => void vi.useRealTimers())

const Place = () => <button type="button" style={{ position: 'fixed', inset: 0 }} />
const canPress = () => document.elementFromPoint(180, 600)?.matches('button')

/** A finger on a control, if there is any; then some time passes. */
function tap(control: Presses | undefined, time: number, press = () => {}, clientY = 600) {
  taps.note({ timeStamp: performance.now(), clientX: 180, clientY })
  taps.lift()
  control?.begin(press)
  vi.advanceTimersByTime(time)
}
const order = () => new Promise(() => {})

test.each([
  ['isn’t held up, where it was for something else', new Presses(), 100, true],
  ['doesn’t count on what comes, where it was in vain', undefined, 100, false],
  ['waits once, however long one taps on', undefined, 700, true],
])('Who taps while an order runs %s', (_, control, time, isFree) => {
  tap(new Presses(), 400, order)
  tap(control, 100)
  holdTapsInVain()
  holdTaps()
  vi.advanceTimersByTime(250)
  if (time > 250) tap(undefined, time - 350)
  expect(canPress()).toBe(isFree)
})

test.each([
  ['A calm tap reaches the page that the last one has opened', [], 340, true],
  ['A hasty row ends before the page that it has opened', [250, 250], 340, false],
])('%s', (_, gaps, rest, isFree) => {
  tap(new Presses(), 20)
  holdTaps()
  for (const gap of gaps) {
    vi.advanceTimersByTime(gap - 20)
    tap(undefined, 20)
  }
  vi.advanceTimersByTime(rest - 20)
  expect(canPress()).toBe(isFree)
})

test('The second half of a double tap doesn’t press what has come to its place, and a quick tap elsewhere counts', () => {
  tap(new Presses(), 200)
  tap(new Presses(), 20)
  expect(canPress()).toBe(true)
  show(<Place key="other" />)
  tap(undefined, 20)
  expect(canPress()).toBe(false)
  tap(undefined, 0, undefined, 300)
  expect(canPress()).toBe(true)
})
