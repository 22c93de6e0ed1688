import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { automaticRedeem } from '../../../../dev-host/backend/rewards-automatic-redeem'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import { button, openModule } from '../../../../dev-host/testing/open-module'
import { rewardsChanged } from '../rewards-changed'

const entry = button(/Redención automática/)
const mutations = ({ requests }: DevelopmentHost) => requests.filter(({ requestMethod }) => requestMethod !== 'get')

test('saves the selected rule once, and again on retry after a failure', async () => {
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
  expect(mutations(host).map(({ body }) => body)).toEqual([rule, rule])
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
})

test('removes a rule only after a confirmation', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/redeem_automatic_history' }, host => {
    host.data(automaticRedeem).rule = { redeem_type: 'period', id_item: 'month' }
  })
  await button('Desactivar').click()
  await button('Cancelar').click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await button('Desactivar').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Desactivar' }).dblClick()
  await expect.element(page.getByText('Inactiva')).toBeVisible()
  expect(mutations(host)).toMatchObject([{ requestMethod: 'delete', body: {} }])
})

test('applies the confirmed change even if the rules were refetched while the sheet was open', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/redeem_automatic_history' }, host => {
    host.data(automaticRedeem).rule = { redeem_type: 'period', id_item: 'month' }
  })
  await button('Cambiar').click()
  await expect.element(button('Guardar')).toBeVisible()
  await button('Desactivar').last().click()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  host.data(automaticRedeem).rule = { redeem_type: 'period', id_item: 'week' }
  const configRequests = () => host.requests.filter(({ path }) => path.endsWith('config')).length
  rewardsChanged.emit()
  await expect.poll(configRequests).toBe(2)
  await page.getByRole('dialog').getByRole('button', { name: 'Desactivar' }).click()
  await expect.poll(() => mutations(host).map(({ requestMethod }) => requestMethod)).toEqual(['delete'])
})
