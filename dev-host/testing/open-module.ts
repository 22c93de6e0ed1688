import { expect, vi } from 'vitest'
import { type Locator, page } from 'vitest/browser'
import '../../src/design-system/tokens/base.css'
import { startModule } from '../../src/app/start-module'
import { tapTracker } from '../../src/design-system/press/tap-tracker'
import { delay } from '../../src/host-bridge/call-host'
import { DevelopmentHost } from '../host/development-host'
import type { HostSettings } from '../host/settings'

/**
 * Starts the module in the browser of the test, connected to a new development host:
 *
 *     const host = await openModule({ country: 'CO', route: 'pockets/your_pockets' })
 *     await page.getByRole('button', { name: 'Crear nuevo bolsillo' }).click()
 *     expect(host.events).toContainEqual({ … })
 */
export async function openModule(settings: Partial<HostSettings> = {}, prepare?: (host: DevelopmentHost) => void) {
  close?.()
  const host = new DevelopmentHost(settings)
  prepare?.(host)
  const element = document.createElement('div')
  document.body.replaceChildren(element)
  close = await startModule(host.openPort(), element)
  tapTracker.endSeries() // otherwise, the module could mistake the first tap of a test for a rapid tap of the previous test
  return host
}

let close: (() => void) | undefined

/** The button with exactly this name. While a page slides in, both pages can have such a button: then, this is the one of the new page. */
export const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()

/**
 * Taps a button that loads content, and then the same position again. For the module, 600 ms have passed between the taps, even on a slow
 * machine. Returns a function that taps once more.
 */
export async function tapTwice(control: Locator, content: Locator) {
  await delay(500) // new pages ignore taps at first
  const { x, y, width, height } = control.element().getBoundingClientRect()
  const position = { x: x + width / 4, y: y + height / 2 }
  const tap = () => page.elementLocator(document.documentElement).click({ position, force: true })

  const start = performance.now()
  const clock = vi.spyOn(performance, 'now').mockReturnValue(start)
  try {
    await tap()
    await expect.element(content).toBeVisible()
    clock.mockReturnValue(start + 600)
    await delay(600)
    await tap()
  } finally {
    clock.mockRestore()
  }
  return tap
}
