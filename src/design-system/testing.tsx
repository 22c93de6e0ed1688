import './tokens/base.css'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { onTestFinished } from 'vitest'
import { cdp, type Locator } from 'vitest/browser'

/** For tests: draws widgets alone on an empty light page. */
export function show(content: ReactNode) {
  shown?.unmount()
  const main = document.createElement('main')
  main.dataset.palette = 'light'
  document.body.replaceChildren(main)
  const root = createRoot(main)
  shown = root
  flushSync(() => root.render(content))
}

/** Until the test ends, its user wants nothing to move. */
export async function emulateReducedMotion() {
  const prefer = async (value: string) => {
    await cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })
  }
  onTestFinished(() => prefer(''))
  await prefer('reduce')
}

/** A finger comes down on a slider, three quarters along, and goes so many pixels from there until `end`. */
export async function dragSlider(
  slider: Locator,
  [across, down]: readonly [number, number],
  end: 'touchEnd' | 'touchCancel',
) {
  const { left, top, width, height } = slider.element().getBoundingClientRect()
  const { x, y } = frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 }
  const touch = (type: 'touchStart' | 'touchMove', part: number) => {
    const point = { x: x + left + width * 0.75 + across * part, y: y + top + height / 2 + down * part }
    return cdp().send('Input.dispatchTouchEvent', { type, touchPoints: [point] })
  }
  await touch('touchStart', 0)
  if (across) for (const part of [0.25, 0.5, 0.75, 1]) await touch('touchMove', part)
  await cdp().send('Input.dispatchTouchEvent', { type: end, touchPoints: [] })
}

let shown: ReturnType<typeof createRoot> | undefined
