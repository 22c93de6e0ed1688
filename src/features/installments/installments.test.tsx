import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { cardInstallments } from '../../../dev-host/backend/installments'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { openModule } from '../../../dev-host/testing/open-module'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const tick = (store: string) => page.getByRole('checkbox', { name: store }).click()
const plan = (name: string | RegExp) => page.getByRole('radio', { name })
const confirmations = ({ requests }: DevelopmentHost) =>
  requests.filter(({ requestMethod }) => requestMethod === 'put').map(({ body }) => body)
const exits = ({ journal }: DevelopmentHost) => journal.argumentsOf('navigateBackMethod').length

test('Several purchases are confirmed once, in the order of their ticks, and the host hears of it before it takes over', async () => {
  const host = await openModule({ route: 'installments/home' })
  for (const store of ['Cafetal', 'Garza', 'Telar', 'Garza']) await tick(store)
  await button('Continuar').dblClick()
  await plan(/^12 cuotas/).click()
  await button('Continuar').dblClick()
  await button('Confirmar').dblClick()
  await button('Entendido').dblClick()
  await expect.poll(() => exits(host)).toBe(1)

  expect(confirmations(host)).toEqual([
    {
      installments: ['MOV-3', 'MOV-1'].map(movement_code =>
        expect.objectContaining({ movement_code, installments_number_confirmation: 12, token: 'token' }),
      ),
    },
  ])
  expect(host.messages.map(({ messageId }) => messageId)).toEqual(['goToAuthentication', 'successFlow'])
  expect(host.alerts).toHaveLength(1) // the plan leaves the smaller purchase out
})

test('Purchases that the backend can’t tell apart each have their row, and are ticked together', async () => {
  await openModule({ route: 'installments/home' }, host => {
    const data = host.data(cardInstallments)
    data.purchases = data.purchases.map(purchase =>
      purchase.code === 'MOV-2' ? { ...purchase, code: 'MOV-1' } : purchase,
    )
  })
  await tick('Canasta')
  await expect.element(page.getByRole('checkbox', { name: 'Telar' })).toBeChecked()
})

test('Of numbers that are asked for besides, the last one counts, whichever answer comes first', async () => {
  const host = await openModule({ route: 'installments/simulation_single' })
  const askFor = async (number: string) => {
    await button('Otro número de cuotas').click()
    await button(number).click()
  }
  await askFor('24')
  await expect.element(plan(/^24 cuotas/)).toBeChecked()
  const answer = host.holdNext('simulation')
  await askFor('18')
  await expect.element(button('Continuar')).toBeDisabled()
  await askFor('24')
  await expect.element(plan(/^24 cuotas/)).toBeChecked()
  answer()
  await askFor('6')
  await expect.element(plan(/^6 cuotas/)).toBeChecked()
  await expect.element(plan(/^18 cuotas/)).not.toBeInTheDocument()

  host.failNext('simulation')
  await askFor('36')
  await button('Reintentar').click()
  await expect.element(plan(/^12 cuotas/)).toBeVisible()
  host.data(cardInstallments).purchases = host
    .data(cardInstallments)
    .purchases.map(purchase => ({ ...purchase, amount: 240 }))
  await askFor('24')
  await expect.element(plan(/^24 cuotas de \$12/)).toBeChecked() // at today's price
})

test('Several purchases read as received, not as approved, where the backend has no words for it', async () => {
  const host = await openModule({ route: 'installments/home' })
  for (const store of ['Cafetal', 'Telar']) await tick(store)
  await button('Continuar').click()
  await plan(/^3 cuotas/).click()
  await button('Continuar').click()
  host.replyNext('confirmation-bulk', '{"result":"{}","requestResultType":"success"}')
  await button('Confirmar').click()
  await expect.element(page.getByRole('heading', { name: 'Recibimos tu solicitud' })).toBeVisible()
  await expect.element(page.getByText('Aún no sabemos')).toBeVisible()
})

test.each([
  ['can be sent again when the backend has refused it', '{"code":"closing","message":"Hoy no"}', 'Aprobado', 2],
  ['is pending when nobody knows what came of it', 'timeout', 'Pendiente', 1],
])('A confirmation %s', async (_, failure, outcome, times) => {
  const host = await openModule({ route: 'installments/simulation_single' })
  await plan(/^3 cuotas/).click()
  await button('Continuar').click()
  host.failNext('installments/confirmation', failure)
  await button('Confirmar').click()
  if (times > 1) await button('Reintentar').dblClick()
  await expect.element(page.getByText(outcome)).toBeVisible()
  host.pushMessage('authenticationResult', 'token')
  await button('Listo').click()
  await expect.poll(() => exits(host)).toBe(1)
  expect(confirmations(host)).toHaveLength(times)
  expect(host.messages.some(({ messageId }) => messageId === 'successFlow')).toBe(outcome === 'Aprobado')
})

test.each([
  ['APPROVED', 'success', /Aprobado/],
  ['REJECTED', 'error', /Rechazado/],
] as const)('Who has gone on while a purchase was spread reads that it was %s', async (ends, alertType, words) => {
  const host = await openModule({ route: 'installments/simulation_single' }, host => {
    const data = host.data(cardInstallments)
    data.purchases = data.purchases.map(purchase => ({ ...purchase, ends }))
  })
  await plan(/^3 cuotas/).click()
  await button('Continuar').click()
  const answer = host.holdNext('installments/confirmation')
  await button('Confirmar').click()
  await expect.poll(() => confirmations(host).length).toBe(1)
  await host.navigateTo('installments/home', { clearStack: true })
  answer()
  await expect.poll(() => host.alerts).toMatchObject([{ alertType, message: expect.stringMatching(words) }])
})
