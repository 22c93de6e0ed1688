import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { missions } from '../../../../dev-host/backend/rewards-missions'
import { openModule } from '../../../../dev-host/testing/open-module'
import { missionAccepted } from './accepted-missions'

test('shows the new tag of an accepted mission on the home page, until the mission is completed', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' }, host => {
    host.data(missions).count = 4
  })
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

  host.data(missions).done = [1, 2, 3, 4]
  missionAccepted.emit() // refetches the missions
  await expect.element(mission).toHaveTextContent('Completada')
})
