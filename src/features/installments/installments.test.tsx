import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { cardInstallments } from '../../../dev-host/backend/installments'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const select = (store: string) => page.getByRole('checkbox', { name: store }).click()
const plan = (name: string | RegExp) => page.getByRole('radio', { name })
const confirmations = ({ requests }: DevelopmentHost) =>
  requests.filter(({ requestMethod }) => requestMethod === 'put').map(({ body }) => body)
const exitCount = ({ journal }: DevelopmentHost) => journal.argumentsOf('navigateBackMethod').length

test('several purchases are confirmed once in the order of selection, and the host is notified before the module closes', async () => {
  const host = await openModule({ route: 'installments/home' })
  for (const store of ['Cafetal', 'Garza', 'Telar', 'Garza']) await select(store)
  await button('Continuar').dblClick()
  await plan(/^12 cuotas/).click()
  await button('Continuar').dblClick()
  await button('Confirmar').dblClick()
  await button('Entendido').dblClick()
  await expect.poll(() => exitCount(host)).toBe(1)

  expect(confirmations(host)).toEqual([
    {
      installments: [3, 1].map(number => ({
        movement_code: `MOV-${number}`,
        num_operation_quota: 1,
        financing_number: 40,
        currency_number: 1,
        statement_number: 12,
        movement_number_in_statement: number,
        installments_number_confirmation: 12,
        token: 'token',
      })),
    },
  ])
  expect(host.messages.map(({ messageId }) => messageId)).toEqual(['goToAuthentication', 'successFlow'])
  expect(host.alerts).toHaveLength(1) // the plan excludes the smaller purchase
})

test('purchases that the backend can’t distinguish have separate rows, but are selected together', async () => {
  await openModule({ route: 'installments/home' }, host => {
    const data = host.data(cardInstallments)
    data.purchases = data.purchases.map(purchase =>
      purchase.code === 'MOV-2' ? { ...purchase, code: 'MOV-1' } : purchase,
    )
  })
  await select('Canasta')
  await expect.element(page.getByRole('checkbox', { name: 'Telar' })).toBeChecked()
})

test('if the user selects several custom numbers of installments, only the last plan counts', async () => {
  const host = await openModule({ route: 'installments/simulation_single' })
  const selectOther = async (number: string) => {
    await button('Otro número de cuotas').click()
    await button(number).click()
  }
  await selectOther('24')
  await expect.element(plan(/^24 cuotas/)).toBeChecked()
  const respond = host.holdNext('simulation')
  await selectOther('18')
  await expect.element(button('Continuar')).toBeDisabled()
  await selectOther('24')
  await expect.element(plan(/^24 cuotas/)).toBeChecked()
  respond()
  await selectOther('6')
  await expect.element(plan(/^6 cuotas/)).toBeChecked()
  await expect.element(plan(/^18 cuotas/)).not.toBeInTheDocument()

  host.failNext('simulation')
  await selectOther('36')
  await button('Reintentar').click()
  await expect.element(plan(/^12 cuotas/)).toBeVisible()
  host.data(cardInstallments).purchases = host
    .data(cardInstallments)
    .purchases.map(purchase => ({ ...purchase, amount: 240 }))
  await selectOther('24')
  await expect.element(plan(/^24 cuotas de \$12/)).toBeChecked() // with the updated cost
})

async function openSummaryOfTwoPurchases() {
  const host = await openModule({ route: 'installments/home' })
  for (const store of ['Cafetal', 'Telar']) await select(store)
  await button('Continuar').click()
  await plan(/^3 cuotas/).click()
  await button('Continuar').click()
  return host
}

test('several purchases are pending until the late response arrives', async () => {
  const host = await openSummaryOfTwoPurchases()
  const respond = host.holdNext('confirmation-bulk')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Confirmar').click()
  await expect.poll(() => confirmations(host).length).toBe(1)
  await vi.advanceTimersByTimeAsync(45_000)
  await expect.element(page.getByText('Pendiente')).toBeVisible()
  respond()
  await expect.element(button('Entendido')).toBeVisible()
})

test('a confirmation without texts is shown as pending, not as approved', async () => {
  const host = await openSummaryOfTwoPurchases()
  host.replyNext('confirmation-bulk', '{"result":"{}","requestResultType":"success"}')
  await button('Confirmar').click()
  await expect.element(page.getByText('Pendiente')).toBeVisible()
  await expect.element(page.getByText('Aún no sabemos')).toBeVisible()
})

test.each([
  ['can be retried after the backend has rejected it', '{"code":"closing","message":"Hoy no"}', 'Aprobado', 2],
  ['is pending if its result is unknown', 'timeout', 'Pendiente', 1],
])('a confirmation %s', async (_, failure, status, times) => {
  const host = await openModule({ route: 'installments/simulation_single' })
  await plan(/^3 cuotas/).click()
  await button('Continuar').click()
  host.failNext('installments/confirmation', failure)
  await button('Confirmar').click()
  if (times > 1) await button('Reintentar').dblClick()
  await expect.element(page.getByText(status)).toBeVisible()
  host.pushMessage('authenticationResult', 'token')
  await button('Listo').click()
  await expect.poll(() => exitCount(host)).toBe(1)
  expect(confirmations(host)).toHaveLength(times)
  expect(host.messages.some(({ messageId }) => messageId === 'successFlow')).toBe(status === 'Aprobado')
})

test.each([
  ['APPROVED', 'success', /Aprobado/],
  ['REJECTED', 'error', /Rechazado/],
] as const)(
  'an alert shows the status %s if the user has left the page during the confirmation',
  async (result, alertType, message) => {
    const host = await openModule({ route: 'installments/simulation_single' }, host => {
      const data = host.data(cardInstallments)
      data.purchases = data.purchases.map(purchase => ({ ...purchase, result }))
    })
    await plan(/^3 cuotas/).click()
    await button('Continuar').click()
    const respond = host.holdNext('installments/confirmation')
    await button('Confirmar').click()
    await expect.poll(() => confirmations(host).length).toBe(1)
    await host.navigateTo('installments/home', { clearStack: true })
    respond()
    await expect.poll(() => host.alerts).toMatchObject([{ alertType, message: expect.stringMatching(message) }])
  },
)

test('the back button works as soon as the page has failed to load', async () => {
  let fail = () => {}
  await openModule({ route: 'installments/home' }, host => {
    fail = host.holdNext('widget-headers', 'Not available')
  })
  await expect.element(page.getByRole('button', { name: 'Continuar' })).toBeInTheDocument()
  await delay(500) // new pages ignore taps at first
  fail()
  await expect.element(page.getByRole('alert')).toBeInTheDocument()
  const { x, y } = button('Volver').element().getBoundingClientRect()
  expect(document.elementFromPoint(x + 16, y + 16)?.closest('button')).toBe(button('Volver').element())
})
