import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openModule } from '../../../dev-host/testing/open-module'

test('a double tap submits a transfer once, and the home page then shows the new balance', async () => {
  const host = await openModule({ country: 'MX' })
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByLabelText('¿A quién le envías?').fill('Lupe Ortiz')
  await page.getByLabelText('Número de cuenta').fill('0127410098235510')
  const send = page.getByRole('button', { name: 'Enviar' })
  await expect.element(send).toBeDisabled()
  await page.getByLabelText('Monto').click()
  await userEvent.keyboard('500')
  await expect.element(page.getByText('$503.50')).toBeVisible()

  await send.dblClick()
  await expect.element(page.getByText('$17,947.25')).toBeVisible()
  await expect.element(page.getByText('-$503.50')).toBeVisible()
  expect(host.alerts).toEqual([{ message: 'Enviaste $500.00 a Lupe Ortiz', alertType: 'success' }])
  const transfers = host.requests.filter(({ requestMethod }) => requestMethod === 'post')
  expect(transfers.map(({ path, body }) => [path, body])).toEqual([
    ['banking-accounts/transfers', { name: 'Lupe Ortiz', account: '0127410098235510', amount: 500 }],
  ])
})
