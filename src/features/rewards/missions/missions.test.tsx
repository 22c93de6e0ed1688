import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../../dev-host/testing/open-module'

test('shows the new tag of an accepted mission on the home page', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' })
  const mission = page.getByRole('button', { name: /Paga un servicio/ })
  await expect.element(mission).toHaveTextContent('Nueva')
  await mission.click()
  await expect.element(page.getByRole('heading').first()).toHaveFocus()

  const accept = page.getByRole('button', { name: 'Aceptar la misión' })
  host.failNext('missions/accepted')
  await accept.click()
  await page.getByRole('button', { name: 'Reintentar' }).click() // refetches the mission without accepting it
  await accept.click()
  await page.getByRole('button', { name: 'Entendido' }).click()

  await expect.element(mission).toHaveTextContent('Aceptada')
  expect(host.requests.filter(({ path }) => path.includes('accepted'))).toHaveLength(2)
})
