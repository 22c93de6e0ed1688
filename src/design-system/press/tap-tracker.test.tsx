import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { render } from '../testing'
import { suppressTaps, suppressTapsAfterWait, tapTracker } from './tap-tracker'
import { PressGuard } from './use-press'

beforeAll(() => {
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'requestAnimationFrame', 'cancelAnimationFrame', 'performance'],
  })
  return () => void vi.useRealTimers()
})
beforeEach(() => render(<Place key="first" />))
afterEach(() => void vi.advanceTimersByTime(5000))

const Place = () => <button type="button" style={{ position: 'fixed', inset: 0 }} />
const canPress = () => document.elementFromPoint(180, 600)?.matches('button')

/** A finger on a control, if there is any; then some time passes. */
function tap(control: PressGuard | undefined, time: number, press = () => {}, clientY = 600) {
  tapTracker.handlePointerDown({ timeStamp: performance.now(), clientX: 180, clientY })
  tapTracker.handleClick()
  control?.press(press)
  vi.advanceTimersByTime(time)
}
const order = () => new Promise(() => {})

test('Who taps in vain while an order runs waits once for what comes then, however long they tap on', () => {
  tap(new PressGuard(), 400, order)
  tap(undefined, 100)
  suppressTapsAfterWait()
  vi.advanceTimersByTime(260)
  expect(canPress()).toBe(false)
  tap(undefined, 350)
  expect(canPress()).toBe(true)
})

test.each([
  ['The same isn’t meant anew before its end was there for a moment', [], 190, false],
  ['Who has seen the end can press again', [], 210, true],
  ['Who taps something else while an order runs isn’t held up', [300], 0, true],
])('%s', (_, others, rest, isFree) => {
  tap(new PressGuard(), 400, order)
  const { intent } = tapTracker
  for (const clientY of others) tap(new PressGuard(), 100, undefined, clientY)
  suppressTapsAfterWait(intent)
  vi.advanceTimersByTime(rest)
  expect(canPress()).toBe(isFree)
})

test.each([
  ['A calm tap reaches the page that the last one has opened', [], 340, true],
  ['A hasty row ends before the page that it has opened', [250, 250], 340, false],
])('%s', (_, gaps, rest, isFree) => {
  tap(new PressGuard(), 20)
  suppressTaps()
  for (const gap of gaps) {
    vi.advanceTimersByTime(gap - 20)
    tap(undefined, 20)
  }
  vi.advanceTimersByTime(rest - 20)
  expect(canPress()).toBe(isFree)
})

test('A hasty row presses one control time after time, but not what comes to its place; a quick tap elsewhere counts', () => {
  tap(new PressGuard(), 200)
  tap(new PressGuard(), 200)
  expect(canPress()).toBe(true)
  render(<Place key="other" />)
  tap(undefined, 200)
  expect(canPress()).toBe(false)
  tap(undefined, 0, undefined, 300)
  expect(canPress()).toBe(true)
})

test('a quick second tap reaches a text field whose label has floated up after the first tap', () => {
  const style = { position: 'fixed', inset: 0 } as const
  render(
    <label>
      <input style={style} />
      <span style={style}>Nombre</span>
    </label>,
  )
  tap(undefined, 100)
  document.querySelector('span')?.removeAttribute('style')
  tap(undefined, 100)
  expect(document.elementFromPoint(180, 600)?.matches('input')).toBe(true)
})
