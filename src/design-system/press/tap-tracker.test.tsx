import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { render } from '../testing'
import { loadInPlace, suppressTaps, suppressTapsAfterWait, tapTracker } from './tap-tracker'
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

/** Taps a control or, without one, content that ignores the tap. Then `time` milliseconds pass. */
function tap(control: PressGuard | undefined, time: number, press = () => {}, clientY = 600) {
  tapTracker.handlePointerDown({ timeStamp: performance.now(), clientX: 180, clientY })
  tapTracker.handleClick()
  control?.press(press)
  vi.advanceTimersByTime(time)
}
const pay = () => new Promise(() => {})

test('taps during a request delay the next press only once, even if the user keeps tapping', () => {
  tap(new PressGuard(), 400, pay)
  tap(undefined, 100)
  suppressTapsAfterWait()
  vi.advanceTimersByTime(260)
  expect(canPress()).toBe(false)
  tap(undefined, 350)
  expect(canPress()).toBe(true)
})

test.each([
  ['ignores taps right after the result has appeared', [], 190, false],
  ['accepts taps when the user has seen the result', [], 210, true],
  ['accepts taps at once if the user has tapped another control during the request', [300], 0, true],
])('%s', (_, otherTaps, time, isEnabled) => {
  tap(new PressGuard(), 400, pay)
  const { series } = tapTracker
  for (const clientY of otherTaps) tap(new PressGuard(), 100, undefined, clientY)
  suppressTapsAfterWait(series)
  vi.advanceTimersByTime(time)
  expect(canPress()).toBe(isEnabled)
})

test.each([
  ['ignores a second tap on the content that has replaced the button', 'region', 850, false],
  ['accepts taps when the user has seen the content', 'region', 950, true],
  ['accepts taps on the new retry button if the request has failed again', 'alert', 350, true],
])('after a retry, %s', async (_, role, time, isEnabled) => {
  tap(new PressGuard(), 0, () => loadInPlace(async () => {}))
  render(
    <div role={role} style={{ position: 'fixed', inset: 0 }}>
      <Place />
    </div>,
  )
  await vi.advanceTimersByTimeAsync(time)
  expect(canPress()).toBe(isEnabled)
})

test('rapid taps that continue after a short request don’t repeat it', async () => {
  let finish = () => {}
  const control = new PressGuard()
  tap(control, 200, () => new Promise<void>(resolve => (finish = resolve)))
  tap(control, 50)
  finish()
  await control.press(() => {})
  expect(canPress()).toBe(false)
  vi.advanceTimersByTime(500)
  expect(canPress()).toBe(true)
})

test.each([
  ['a new page accepts the next tap of a user who taps slowly', [], 340, true],
  ['a new page ignores the rapid taps that have opened it', [250, 250], 340, false],
])('%s', (_, intervals, time, isEnabled) => {
  tap(new PressGuard(), 20)
  suppressTaps()
  for (const interval of intervals) {
    vi.advanceTimersByTime(interval - 20)
    tap(undefined, 20)
  }
  vi.advanceTimersByTime(time - 20)
  expect(canPress()).toBe(isEnabled)
})

test('rapid taps press the same control repeatedly, but not a control that replaces it; a tap elsewhere has an effect', () => {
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
