import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { button, openModule, tapTwice } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { pocketsChanged } from './pockets-changed'

test('a double tap requests the next page once, and a retry requests it again after a failure', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  const requested = () => host.requests.map(({ path }) => /accounts$|page=\d/.exec(path)?.[0])
  host.failNext('page=1')
  await button('Ver más bolsillos').click()
  await expect.element(page.getByRole('alert')).toBeVisible()
  await expect.element(button(/Viaje a Oaxaca/)).toBeVisible()

  const respond = host.holdNext('page=1')
  await button('Reintentar').dblClick()
  respond()
  await expect.element(button(/Regalos/)).toBeVisible()
  expect(requested()).toEqual(['accounts', 'page=0', 'page=1', 'page=1'])
})

test('a second tap on “Ver más bolsillos” doesn’t open the pocket that has replaced the button', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  await expect.element(button('Ver más bolsillos')).toBeVisible()
  button('Ver más bolsillos').element().scrollIntoView({ block: 'center' })
  await tapTwice(button('Ver más bolsillos'), button(/Regalos/))
  await delay(500)
  expect(host.events.map(({ event }) => event)).toEqual(['ZELP_ACCOUNT_POCKET_LIST_VIEWED'])
})

test.each(['list', 'pocket'])('repeats a failed refetch of the %s, because the page shows no error', async content => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  await expect.element(button(/Viaje a Oaxaca/)).toBeVisible()
  if (content === 'pocket') {
    await button(/Viaje a Oaxaca/).click()
    await expect.element(button('Recargar')).toBeVisible()
  }
  const requested = () => host.requests.filter(({ path }) => path.includes('page=0')).length
  const before = requested()
  host.failNext('page=0')
  pocketsChanged.emit()
  await expect.poll(requested).toBe(before + 2)
})

test('a list that failed to load keeps its retry button when pockets change', async () => {
  const host = await openModule({ country: 'CO' })
  const requested = () => host.requests.filter(({ path }) => path.includes('page=0')).length
  const fail = host.holdNext('page=0', 'No answer')
  await host.navigateTo('pockets/your_pockets')
  await expect.poll(requested).toBe(1)
  pocketsChanged.emit()
  fail()
  await expect.element(button('Reintentar')).toBeVisible()
  pocketsChanged.emit()
  await delay(300)
  expect(requested()).toBe(1)
  await button('Reintentar').click()
  await expect.element(button(/Viaje a Cartagena/)).toBeVisible()
})

test('a top-up doesn’t open if the user goes back while the balance loads', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  await button(/Viaje a Oaxaca/).click()
  const respond = host.holdNext('user/balance')
  await button('Recargar').click()
  await expect.poll(() => host.screen.isLoading).toBe(true)
  host.back()
  await expect.element(button('Crear nuevo bolsillo')).toBeVisible()
  respond()
  await expect.poll(() => host.screen.isLoading).toBe(false)
  await expect.element(button('Crear nuevo bolsillo')).toBeVisible()
  expect(host.events.at(-1)?.event).toBe('ZELP_ACCOUNT_POCKET_LIST_VIEWED')
})
