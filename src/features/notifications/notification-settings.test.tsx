import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'

const route = 'notifications/settings'
const preferences = 'preferences/user'
const unknown = 'No sabemos si se completó. Revísalo antes de intentarlo otra vez.'
const option = (name: string) => page.getByRole('radio', { name })
const savedPreferences = ({ requests }: DevelopmentHost) =>
  requests.filter(({ requestMethod }) => requestMethod === 'put').map(({ body }) => body)

async function disableNotifications() {
  await option('Ninguna notificación').click()
  await button('Sí, apagar').dblClick()
}

test('asks for confirmation, and saves a preference once after a double tap', async () => {
  const host = await openModule({ route })
  await option('Solo mis compras').click()
  await button('Cancelar').click()
  await expect.element(option('Todos mis movimientos')).toBeChecked()

  const respond = host.holdNext(preferences)
  await disableNotifications()
  await expect.element(page.getByRole('radio')).not.toBeInTheDocument()
  respond()
  await expect.element(option('Ninguna notificación')).toBeChecked()
  await expect.element(option('Ninguna notificación')).toHaveFocus()
  expect(savedPreferences(host)).toEqual([{ id: 'none' }])
  expect(host.requests).toHaveLength(2) // the saved preference isn't refetched
  expect(host.alerts).toEqual([{ message: 'Guardamos tu preferencia', alertType: 'success' }])
  expect(host.events).toEqual([{ event: 'ZELP_NOTIFICATIONS_SETTINGS_SCREEN_VIEWED', params: null }])
})

test.each([
  [
    'an error that may have occurred after the change was saved',
    (host: DevelopmentHost) => host.failNext(preferences, 'Exception: Hoy no'),
    `Hoy no. ${unknown}`,
  ],
  [
    'a rejection by the backend',
    (host: DevelopmentHost) => host.failNext(preferences, '{"code":"closed","message":"Vuelve mañana"}'),
    'Vuelve mañana',
  ],
  [
    'a response that can’t be parsed',
    (host: DevelopmentHost) => host.replyNext(preferences, '{"result":"<html>","requestResultType":"success"}'),
    unknown,
  ],
])('after %s, the old preference stays selected and a retry succeeds', async (_, prepareFailure, message) => {
  const host = await openModule({ route })
  await expect.element(option('Todos mis movimientos')).toBeChecked()
  prepareFailure(host)
  await disableNotifications()
  await expect.poll(() => host.alerts).toEqual([{ message, alertType: 'error' }])
  await expect.element(option('Todos mis movimientos')).toBeChecked()
  await disableNotifications()
  await expect.element(option('Ninguna notificación')).toBeChecked()
})

test('refetches the preferences after a lost response, and shows the saved one', async () => {
  const host = await openModule({ route })
  await expect.element(option('Todos mis movimientos')).toBeChecked()
  host.loseNext(preferences)
  await disableNotifications()
  await expect.element(option('Ninguna notificación')).toBeChecked()
  expect(host.alerts).toEqual([{ message: unknown, alertType: 'error' }])
})

test('offers support, a retry and an exit when the preferences fail to load', async () => {
  const host = await openModule({ route }, host => host.failNext(preferences))
  await button('Ir a soporte').dblClick({ delay: 60 })
  await expect
    .poll(() => host.journal.argumentsOf('launchDeeplinkMethod'))
    .toEqual([expect.objectContaining({ validatePassword: false })])
  await button('Reintentar').click()
  await expect.element(option('Todos mis movimientos')).toBeChecked()
  await button('Volver').click()
  await expect.poll(() => host.messages).toEqual([{ messageId: 'closeSettingsFlow', params: null }])
})
