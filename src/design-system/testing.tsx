import './tokens/base.css'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { onTestFinished } from 'vitest'
import { cdp, type Locator } from 'vitest/browser'

/** Renders components on an empty page with the light palette. */
export function render(content: ReactNode) {
  currentRoot?.unmount()
  const main = document.createElement('main')
  main.dataset.palette = 'light'
  document.body.replaceChildren(main)
  const root = createRoot(main)
  currentRoot = root
  flushSync(() => root.render(content))
}

/** Emulates `prefers-reduced-motion` until the test ends. */
export async function emulateReducedMotion() {
  const prefer = async (value: string) => {
    await cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })
  }
  onTestFinished(() => prefer(''))
  await prefer('reduce')
}

/** Touches a slider at three quarters of its width, moves the finger by the given distance in pixels, and ends with the event `end`. */
export async function dragSlider(
  slider: Locator,
  [deltaX, deltaY]: readonly [number, number],
  end: 'touchEnd' | 'touchCancel',
) {
  const { left, top, width, height } = slider.element().getBoundingClientRect()
  const { x, y } = frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 }
  const touch = (type: 'touchStart' | 'touchMove', fraction: number) => {
    const point = { x: x + left + width * 0.75 + deltaX * fraction, y: y + top + height / 2 + deltaY * fraction }
    return cdp().send('Input.dispatchTouchEvent', { type, touchPoints: [point] })
  }
  await touch('touchStart', 0)
  if (deltaX) for (const fraction of [0.25, 0.5, 0.75, 1]) await touch('touchMove', fraction)
  await cdp().send('Input.dispatchTouchEvent', { type: end, touchPoints: [] })
}

let currentRoot: ReturnType<typeof createRoot> | undefined
