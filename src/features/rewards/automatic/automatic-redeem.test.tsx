import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { automaticRedeem } from '../../../../dev-host/backend/rewards-automatic-redeem'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import { button, openModule } from '../../../../dev-host/testing/open-module'
import { rewardsChanged } from '../rewards-changed'

const entry = button(/Redención automática/)
const orders = ({ requests }: DevelopmentHost) => requests.filter(({ requestMethod }) => requestMethod !== 'get')

test('A rule is chosen within one tab, saved once, and again after a failure', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' })
  await entry.click()
  await expect.element(button('Continuar')).toBeDisabled()
  await page.getByRole('radio', { name: 'Al juntar $50.000' }).click()
  await page.getByRole('tab', { name: 'Por periodo' }).click()
  await expect.element(button('Continuar')).toBeDisabled()

  await page.getByRole('radio', { name: 'Cada mes' }).click()
  host.failNext('user-auto-redeem')
  await button('Continuar').dblClick()
  await button('Reintentar').dblClick()
  await button('Volver a mi cashback').dblClick()
  await expect.element(entry).toBeVisible()
  const rule = { redeem_type: 'period', id_item: 'month' }
  expect(orders(host).map(({ body }) => body)).toEqual([rule, rule])
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
})

test('A rule in force is removed only after a yes', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/redeem_automatic_history' }, host => {
    host.data(automaticRedeem).rule = { redeem_type: 'period', id_item: 'month' }
  })
  await button('Desactivar').click()
  await button('Cancelar').click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await button('Desactivar').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Desactivar' }).dblClick()
  await expect.element(page.getByText('Inactiva')).toBeVisible()
  expect(orders(host)).toMatchObject([{ requestMethod: 'delete', body: {} }])
})

test('A yes means what was asked, also when the rules were read anew meanwhile', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/redeem_automatic_history' }, host => {
    host.data(automaticRedeem).rule = { redeem_type: 'period', id_item: 'month' }
  })
  await button('Cambiar').click()
  await expect.element(button('Guardar')).toBeVisible()
  await button('Desactivar').last().click()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  host.data(automaticRedeem).rule = { redeem_type: 'period', id_item: 'week' }
  const isRead = () => host.requests.filter(({ path }) => path.endsWith('config')).length
  rewardsChanged.emit()
  await expect.poll(isRead).toBe(2)
  await page.getByRole('dialog').getByRole('button', { name: 'Desactivar' }).click()
  await expect.poll(() => orders(host).map(({ requestMethod }) => requestMethod)).toEqual(['delete'])
})
