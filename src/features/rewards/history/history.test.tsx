import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { rewards } from '../../../../dev-host/backend/rewards'
import { button, openModule } from '../../../../dev-host/testing/open-module'

test('repeats a failed search with the same text', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/history' })
  await button('Transacciones').click()
  host.failNext('filter=')
  await page.getByRole('searchbox').fill('café & más ') // keyboards add a space after a suggestion
  await button('Reintentar').click()

  await expect.element(page.getByText('Lo sentimos')).toBeVisible()
  const searches = host.requests.map(({ path }) => path.split('filter=')[1]).filter(Boolean)
  expect(searches).toEqual(Array(2).fill('caf%C3%A9%20%26%20m%C3%A1s'))
})

test('hides the search if there are no movements', async () => {
  await openModule({ country: 'MX', route: 'rewards_mx/history' }, host => {
    host.data(rewards).list = []
  })
  await expect.element(page.getByText('Usa tu ZeltoCard')).toBeVisible()
  expect(button('Transacciones').elements()).toHaveLength(0)
})

test('shows the status of a pending or rejected movement even if the backend sends no text for it', async () => {
  await openModule({ country: 'MX', route: 'rewards_mx/history' }, host => {
    const content = ['PENDING', 'REJECTED'].map(status_type => ({ name: 'Compra', value: '+$10', status_type }))
    const result = JSON.stringify({ content, last: true })
    host.replyNext('movements', JSON.stringify({ requestResultType: 'success', result }))
  })
  for (const status of ['PENDING', 'REJECTED']) await expect.element(page.getByText(status)).toBeVisible()
})

test.each([
  ['Cine Grillo', 'Pendiente', 1],
  ['Mi tarjeta', 'Rechazado', 0],
  ['Bienvenida', 'Cashback aprobado', 1],
])('shows the Mexican movement "%s" with the status "%s"', async (name, status, campaignRequests) => {
  const host = await openModule({ country: 'MX', route: 'rewards_mx/history' })
  host.failNext('campaigns-related')
  await page.getByRole('button', { name }).first().click()

  await expect.element(button('¿Necesitas ayuda?')).toBeVisible()
  await expect.element(page.getByText(status, { exact: true }).last()).toBeVisible()
  expect(host.requests.filter(({ path }) => path.includes('campaigns-related'))).toHaveLength(campaignRequests)
})
