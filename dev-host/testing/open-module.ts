import { page } from 'vitest/browser'
import '../../src/design-system/tokens/base.css'
import { startModule } from '../../src/app/start-module'
import { tapTracker } from '../../src/design-system/press/tap-tracker'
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

export const button = (name: string | RegExp) => page.getByRole('button', { name })
