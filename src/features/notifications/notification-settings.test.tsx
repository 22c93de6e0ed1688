import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'

const route = 'notifications/settings'
const preferences = 'preferences/user'
const unknown = 'No sabemos si se completó. Revísalo antes de intentarlo otra vez.'
const option = (name: string) => page.getByRole('radio', { name })
const changes = ({ requests }: DevelopmentHost) =>
  requests.filter(({ requestMethod }) => requestMethod === 'put').map(({ body }) => body)

async function chooseNone() {
  await option('Ninguna notificación').click()
  await button('Sí, apagar').dblClick()
}

test('Another preference is asked about, sent once for a double tap, and selected', async () => {
  const host = await openModule({ route })
  await option('Solo mis compras').click()
  await button('Cancelar').click()
  await expect.element(option('Todos mis movimientos')).toBeChecked()

  const answer = host.holdNext(preferences)
  await chooseNone()
  await expect.element(page.getByRole('radio')).not.toBeInTheDocument()
  answer()
  await expect.element(option('Ninguna notificación')).toBeChecked()
  expect(changes(host)).toEqual([{ id: 'none' }])
  expect(host.requests).toHaveLength(2) // what was saved isn't asked for
  expect(host.alerts).toEqual([{ message: 'Guardamos tu preferencia', alertType: 'success' }])
  expect(host.events).toEqual([{ event: 'ZELP_NOTIFICATIONS_SETTINGS_SCREEN_VIEWED', params: null }])
})

test.each([
  [
    'a failure that leaves open what came of it',
    (host: DevelopmentHost) => host.failNext(preferences, 'Exception: Hoy no'),
    `Hoy no. ${unknown}`,
  ],
  [
    'a refusal',
    (host: DevelopmentHost) => host.failNext(preferences, '{"code":"closed","message":"Vuelve mañana"}'),
    'Vuelve mañana',
  ],
  [
    'an unreadable reply',
    (host: DevelopmentHost) => host.replyNext(preferences, '{"result":"<html>","requestResultType":"success"}'),
    unknown,
  ],
])('After %s the old preference stands, and another try works', async (_, spoil, message) => {
  const host = await openModule({ route })
  await expect.element(option('Todos mis movimientos')).toBeChecked()
  spoil(host)
  await chooseNone()
  await expect.poll(() => host.alerts).toEqual([{ message, alertType: 'error' }])
  await expect.element(option('Todos mis movimientos')).toBeChecked()
  await chooseNone()
  await expect.element(option('Ninguna notificación')).toBeChecked()
})

test('A preference that was saved with its answer lost is read anew, and selected', async () => {
  const host = await openModule({ route })
  await expect.element(option('Todos mis movimientos')).toBeChecked()
  host.loseNext(preferences)
  await chooseNone()
  await expect.element(option('Ninguna notificación')).toBeChecked()
  expect(host.alerts).toEqual([{ message: unknown, alertType: 'error' }])
})

test('Preferences that don’t load can be asked for again, and the page left', async () => {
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
