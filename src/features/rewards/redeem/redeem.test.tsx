import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import type { HostSettings } from '../../../../dev-host/host/settings'
import { button, openModule } from '../../../../dev-host/testing/open-module'
import { delay } from '../../../host-bridge/call-host'
import { rewardsChanged } from '../rewards-changed'

const amount = page.getByRole('textbox', { name: /^Monto/ })
const mutations = ({ requests }: DevelopmentHost) => requests.filter(({ requestMethod }) => requestMethod === 'post')
const sentMessages = ({ messages }: DevelopmentHost) =>
  messages.map(({ messageId }) => messageId).filter(message => !message.startsWith('get'))

/** Lets the host open a page with an argument. */
async function openWithArgument(route: string, argument: object, settings: Partial<HostSettings> = {}) {
  const host = await openModule({ country: 'CO', route: '/', ...settings })
  await expect.poll(() => host.isReady).toBe(true)
  void host.open(route, argument)
  return host
}
const openRedeem = (amount: number, settings?: Partial<HostSettings>) =>
  openWithArgument('cashback/redeem/status', { event: 'REDEEM_RC', event_name: 'Créditos', amount }, settings)

test.each([
  { country: 'CO', route: 'cashback/home', left: '$93.300', typed: '4000', tooMuch: '97301', guide: undefined },
  { country: 'MX', route: 'rewards_mx/home', left: '$366.00', typed: '120.5', tooMuch: '486.51', guide: /^Convertir/ },
])('$country: redeems a confirmed amount once, and subtracts it from the balance', async ({ typed, ...options }) => {
  const host = await openModule(options)
  await button(/(Retirar|Usar mi) cashback/).click()
  await button(/Créditos Zelto/).click()
  if (options.guide) await button(options.guide).dblClick()

  await expect.element(button('Confirmar')).toBeEnabled() // the whole balance is the initial amount
  await amount.fill(options.tooMuch) // less than the balance and the pending cashback together
  await expect.element(button('Confirmar')).toBeDisabled()
  await amount.fill(typed)
  await button('Confirmar').dblClick()
  await expect.element(page.getByText('Aprobado')).toBeVisible()
  await expect.element(page.getByText(options.left)).toBeVisible()
  expect(mutations(host).map(({ body }) => body)).toEqual([{ event: 'REDEEM_RC', amount: Number(typed) }])

  await button('Listo').dblClick()
  await expect.element(page.getByText(options.left)).toBeVisible()
  await button('Ver movimientos').click()
  await expect.element(page.getByText(`-${options.country === 'MX' ? '$120.50' : '$4.000'}`).first()).toBeVisible()
  expect(sentMessages(host)).toEqual(['goToRedeem', 'confirmTransaction'])
})

test.each([
  { country: 'CO', route: 'cashback/home' },
  { country: 'MX', route: 'rewards_mx/home' },
])(
  '$country: waits for the current balance before showing the redeem options, and keeps them during a refetch',
  async options => {
    const host = await openModule(options)
    const redeem = button(/(Retirar|Usar mi) cashback/)
    const offer = page.getByRole('dialog').getByRole('button', { name: /Créditos Zelto/ })
    const balanceRequests = () => host.requests.filter(({ path }) => path.endsWith('/balance')).length
    const startRefetch = async () => {
      const before = balanceRequests()
      const respond = host.holdNext('/balance')
      rewardsChanged.emit()
      await expect.poll(balanceRequests).toBe(before + 1)
      return respond
    }
    await expect.element(redeem).toBeEnabled()

    const respond = await startRefetch()
    await redeem.click()
    await expect.element(page.getByRole('dialog')).toBeVisible()
    await delay(300)
    expect(offer.elements()).toHaveLength(0)
    respond()
    await expect.element(offer).toBeVisible()

    const respondAgain = await startRefetch()
    await delay(100)
    expect(offer.elements()).toHaveLength(1)
    respondAgain()
  },
)

test.each([
  { country: 'CO', route: 'cashback/home' },
  { country: 'MX', route: 'rewards_mx/home' },
])(
  '$country: hides the redeem options after a failed refetch of the balance, and refetches it on the next press',
  async options => {
    const host = await openModule(options)
    const redeem = button(/(Retirar|Usar mi) cashback/)
    const sheet = page.getByRole('dialog')
    await expect.element(redeem).toBeEnabled()
    const fail = host.holdNext('/balance', 'No answer')
    rewardsChanged.emit()
    await redeem.click()
    await expect.element(sheet).toBeVisible()
    fail()
    await sheet.getByRole('button', { name: 'Entendido' }).click()
    await expect.element(sheet).not.toBeInTheDocument()
    await redeem.click()
    await expect.element(sheet.getByRole('button', { name: /Créditos Zelto/ })).toBeVisible()
  },
)

test.each([
  ['rejected', 4000.13, 'Rechazado'],
  ['confirmed twice', 4000.55, 'Aprobado'],
  ['never confirmed', 4000.21, 'Tu cashback está en proceso'],
])('shows the status of a redemption that is %s', async (_, amount, status) => {
  await openRedeem(amount)
  await expect.element(page.getByText(status)).toBeVisible()
})

test('ignores the status of other redemptions, and accepts a final status with an invalid balance', async () => {
  const host = await openRedeem(4000.21)
  await expect.poll(() => host.journal.argumentsOf('makeRealtimeMethod')).toHaveLength(1)
  const publish = (state: string, params: object) => host.streams.emit('rewardsRedeem', { state, params })
  publish('REJECTED', { event: 'REDEEM_RC', amount: 80 })
  publish('REJECTED', {})
  publish('APPROVED', { event: 'REDEEM_RC', amount: '4000.21', new_balance: 'poco' })
  await expect.element(page.getByText('Aprobado')).toBeVisible()
})

test('shows a redemption as pending, and never repeats it, if the response is invalid', async () => {
  const host = await openRedeem(4000)
  host.replyNext('/redeem', '<html>')
  await expect.element(page.getByText('Pendiente')).toBeVisible()
  await expect.element(page.getByText('No sabemos si se completó')).toBeVisible()
  await expect.element(button('Listo')).toBeVisible()
  expect(mutations(host)).toHaveLength(1)
})

test('sends a confirmation only once while the host is slow to open the next page', async () => {
  const validation = { enabled: false, amount: 0, message: '' }
  const offer = { reference: 'REDEEM_RC', redeem_option_name: 'Créditos', balance: 90_000, validation }
  const host = await openWithArgument('cashback/redeem/amount', offer)
  host.replyNext('confirmTransaction', '{"resultType":"success","result":null}')
  await button('Confirmar').click()
  await delay(1500)
  await button('Confirmar').click()
  expect(sentMessages(host)).toEqual(['confirmTransaction'])
})

test('repeats a rejected redemption when the user retries it', async () => {
  const host = await openRedeem(4000)
  host.failNext('/redeem', '{"code":"closed","message":"Hoy no"}')
  await button('Reintentar').dblClick()
  await expect.element(page.getByText('Aprobado')).toBeVisible()
  expect(sentMessages(host)).toEqual(['retry'])
  expect(mutations(host)).toHaveLength(2)
})

test('registers an airline member once, and shows the miles of the latest amount', async () => {
  const validation = { enabled: false, amount: 0, message: '' }
  const offer = { reference: 'REDEEM_LM', redeem_option_name: 'LifeMiles', balance: 90_000, validation }
  const host = await openWithArgument('cashback/register/loyalty', offer)
  await page.getByRole('textbox').fill('A&1/2#3')
  await button('Continuar').dblClick()
  await expect.element(page.getByText('A&1/2#3')).toBeVisible()
  expect(mutations(host).map(({ path }) => path.split('/').at(-1))).toEqual(['new-user?loyaltyId=A%261%2F2%233'])

  const respondLate = host.holdNext('amount=20000.0')
  await amount.fill('20000')
  await expect.poll(() => host.requests.at(-1)?.path).toContain('amount=20000.0')
  await amount.fill('40000')
  await expect.element(page.getByText('300', { exact: true })).toBeVisible()
  respondLate()
  await expect.element(page.getByText('300', { exact: true })).toBeVisible()
})
