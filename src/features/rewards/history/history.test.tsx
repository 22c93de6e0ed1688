import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { rewards } from '../../../../dev-host/backend/rewards'
import { button, openModule } from '../../../../dev-host/testing/open-module'

test('A search that failed is repeated with what was typed', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/history' })
  await button('Transacciones').click()
  host.failNext('filter=')
  await page.getByRole('searchbox').fill('café & más')
  await button('Reintentar').click()

  await expect.element(page.getByText('Lo sentimos')).toBeVisible()
  const searches = host.requests.map(({ path }) => path.split('filter=')[1]).filter(Boolean)
  expect(searches).toEqual(Array(2).fill('caf%C3%A9%20%26%20m%C3%A1s'))
})

test('Who has no movements isn’t offered to search them', async () => {
  await openModule({ country: 'MX', route: 'rewards_mx/history' }, host => {
    host.data(rewards).list = []
  })
  await expect.element(page.getByText('Usa tu ZeltoCard')).toBeVisible()
  expect(button('Transacciones').elements()).toHaveLength(0)
})

test('A movement that isn’t settled says so, also where the backend has no words for it', async () => {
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
])('In Mexico “%s” reads “%s”', async (name, status, questions) => {
  const host = await openModule({ country: 'MX', route: 'rewards_mx/history' })
  host.failNext('campaigns-related')
  await button(name).first().click()

  await expect.element(button('¿Necesitas ayuda?')).toBeVisible()
  await expect.element(page.getByText(status, { exact: true }).last()).toBeVisible()
  expect(host.requests.filter(({ path }) => path.includes('campaigns-related'))).toHaveLength(questions)
})
