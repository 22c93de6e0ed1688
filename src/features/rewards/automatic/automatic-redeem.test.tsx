import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../../dev-host/testing/open-module'

const button = (name: string | RegExp) => page.getByRole('button', { name })

test('A rule is saved once, again after a failure, and changed or removed only after a yes', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' })
  const orders = () => host.requests.filter(({ requestMethod }) => requestMethod !== 'get')
  const entry = button(/Redención automática/)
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
  const rule = { redeem_type: 'period', id_item: 'month' }
  expect(orders().map(({ body }) => body)).toEqual([rule, rule])

  await entry.click()
  await button('Cambiar').click()
  await page.getByRole('radio', { name: 'Cada semana' }).click()
  await button('Guardar').click()
  await button('Cancelar').click()
  await button('Desactivar').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Desactivar' }).dblClick()
  await expect.element(page.getByText('Inactiva')).toBeVisible()
  expect(orders().slice(2)).toMatchObject([{ requestMethod: 'delete', body: {} }])
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
})
