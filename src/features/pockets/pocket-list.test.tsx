import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { pocketsChanged } from './pockets-changed'

test('More pockets are asked for once by a double tap, and again after a failure', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  const asked = () => host.requests.map(({ path }) => /accounts$|page=\d/.exec(path)?.[0])
  host.failNext('page=1')
  await button('Ver más bolsillos').click()
  await expect.element(page.getByRole('alert')).toBeVisible()
  await expect.element(button(/Viaje a Oaxaca/)).toBeVisible()

  const answer = host.holdNext('page=1')
  await button('Reintentar').dblClick()
  answer()
  await expect.element(button(/Regalos/)).toBeVisible()
  expect(asked()).toEqual(['accounts', 'page=0', 'page=1', 'page=1'])
})

test('A list that has failed stands with its button when a pocket may have changed', async () => {
  const host = await openModule({ country: 'CO' })
  const asked = () => host.requests.filter(({ path }) => path.includes('page=0')).length
  const fail = host.holdNext('page=0', 'No answer')
  await host.navigateTo('pockets/your_pockets')
  await expect.poll(asked).toBe(1)
  pocketsChanged.send()
  fail()
  await expect.element(button('Reintentar')).toBeVisible()
  pocketsChanged.send()
  await new Promise(rest => setTimeout(rest, 300))
  expect(asked()).toBe(1)
  await button('Reintentar').click()
  await expect.element(button(/Viaje a Oaxaca/)).toBeVisible()
})

test('Who leaves a pocket while its balance loads isn’t led on to a top-up', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  await button(/Viaje a Oaxaca/).click()
  const answer = host.holdNext('user/balance')
  await button('Recargar').click()
  await expect.poll(() => host.screen.isLoading).toBe(true)
  host.back()
  await expect.element(button('Crear nuevo bolsillo')).toBeVisible()
  answer()
  await expect.poll(() => host.screen.isLoading).toBe(false)
  await expect.element(button('Crear nuevo bolsillo')).toBeVisible()
  expect(host.events.at(-1)?.event).toBe('ZELP_ACCOUNT_POCKET_LIST_VIEWED')
})
