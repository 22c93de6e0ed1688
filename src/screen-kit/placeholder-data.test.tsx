import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { pockets } from '../../dev-host/backend/pockets'
import type { DevelopmentHost } from '../../dev-host/host/development-host'
import { button, openModule } from '../../dev-host/testing/open-module'
import { pullDown } from '../../dev-host/testing/pull-down'
import { delay } from '../host-bridge/call-host'
import { dataChanged } from './navigation/data-changed'
import { topPage } from './navigation/navigator'

const pocket = button(/Maestría/)
const scrollTop = () => page.getByRole('main').last().element().parentElement?.scrollTop
let previousScrollTop: number | undefined

/** Opens the list of pockets, scrolls down, and opens a pocket. */
async function openPocket() {
  const host = await openModule({ country: 'CO', route: 'pockets/your_pockets' })
  await expect.element(pocket).toBeVisible()
  pocket.element().scrollIntoView({ block: 'center' })
  // Playwright may scroll again before it clicks.
  pocket.element().addEventListener('click', () => (previousScrollTop = scrollTop()), { once: true })
  await pocket.click()
  await expect.element(button('Recargar')).toBeVisible()
  await delay(300) // the page slides in
  return host
}

test('a page that is opened again shows its previous data at the same position until the new data has loaded', async () => {
  const host = await openPocket()
  const viewCount = host.events.length
  const respond = host.holdNext('page=0')
  host.back()
  await expect.element(pocket).toBeVisible()
  expect(previousScrollTop).toBeGreaterThan(0)
  expect(scrollTop()).toBe(previousScrollTop)
  await expect
    .poll(() => host.events.slice(viewCount).map(({ event }) => event))
    .toEqual(['ZELP_ACCOUNT_POCKET_LIST_VIEWED'])

  const [first] = host.data(pockets).list ?? []
  Object.assign(first ?? {}, { name: 'Viaje a Leticia' })
  respond()
  await expect.element(button(/Viaje a Leticia/)).toBeInTheDocument()
  expect(scrollTop()).toBe(previousScrollTop)
})

test.each<[string, (host: DevelopmentHost) => unknown]>([
  [
    'it may be outdated after a mutation',
    host => {
      const mutatingPage = topPage()
      if (mutatingPage) dataChanged.emit(mutatingPage)
      host.back()
    },
  ],
  ['the host opens the page', host => host.navigateTo('pockets/your_pockets', { clearStack: true })],
])('doesn’t show the previous data if %s', async (_, openList) => {
  const host = await openPocket()
  const respond = host.holdNext('page=0')
  openList(host)
  await expect.poll(() => host.requests.at(-1)?.path).toContain('page=0')
  await expect.element(pocket).not.toBeInTheDocument()
  respond()
  await expect.element(pocket).toBeVisible()
})

test('doesn’t show the previous balance after the user has refreshed the pocket, and has seen a new one', async () => {
  const host = await openPocket()
  for (const pocket of host.data(pockets).list ?? []) pocket.balance = 12_345
  pullDown(button('Recargar').element())
  await expect.element(page.getByText('$12.345')).toBeVisible()
  const respond = host.holdNext('page=0')
  host.back()
  await expect.element(button('Recargar')).not.toBeInTheDocument()
  await expect.element(pocket).not.toBeInTheDocument()
  respond()
  await expect.element(pocket).toHaveTextContent('$12.345')
})

test('shows an error instead of the previous data if the new data fails to load', async () => {
  const host = await openPocket()
  host.failNext('page=0')
  host.back()
  await expect.element(button('Reintentar')).toBeVisible()
  await expect.element(pocket).not.toBeInTheDocument()
})
