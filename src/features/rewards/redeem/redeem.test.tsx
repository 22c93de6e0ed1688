import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import type { HostSettings } from '../../../../dev-host/host/settings'
import { button, openModule } from '../../../../dev-host/testing/open-module'
import { delay } from '../../../host-bridge/call-host'
import { rewardsChanged } from '../rewards-changed'

const amount = page.getByRole('textbox', { name: /^Monto/ })
const orders = ({ requests }: DevelopmentHost) => requests.filter(({ requestMethod }) => requestMethod === 'post')
const said = ({ messages }: DevelopmentHost) =>
  messages.map(({ messageId }) => messageId).filter(message => !message.startsWith('get'))

/** The host opens a page and hands something over. */
async function openWith(route: string, argument: object, settings: Partial<HostSettings> = {}) {
  const host = await openModule({ country: 'CO', route: '/', ...settings })
  await expect.poll(() => host.isReady).toBe(true)
  void host.open(route, argument)
  return host
}
const openRedeem = (amount: number, settings?: Partial<HostSettings>) =>
  openWith('cashback/redeem/status', { event: 'REDEEM_RC', event_name: 'Créditos', amount }, settings)

test.each([
  { country: 'CO', route: 'cashback/home', left: '$93.300', typed: '4000', sent: 4000, guide: undefined },
  { country: 'MX', route: 'rewards_mx/home', left: '$366.00', typed: '120.5', sent: 120.5, guide: /^Convertir/ },
])('$country: what is confirmed is redeemed once, and gone from the cashback', async ({ typed, ...road }) => {
  const host = await openModule(road)
  await button(/(Retirar|Usar mi) cashback/).click()
  await button(/Créditos|Zeltocréditos/).click()
  if (road.guide) await button(road.guide).dblClick()

  await expect.element(button('Confirmar')).toBeEnabled() // all of it, at first
  await amount.fill(typed)
  await button('Confirmar').dblClick()
  await expect.element(page.getByText('Aprobado')).toBeVisible()
  await expect.element(page.getByText(road.left)).toBeVisible()
  expect(orders(host).map(({ body }) => body)).toEqual([{ event: 'REDEEM_RC', amount: road.sent }])

  await button('Listo').dblClick()
  await expect.element(page.getByText(road.left)).toBeVisible()
  await button('Ver movimientos').click()
  await expect.element(page.getByText(`-${road.country === 'MX' ? '$120.50' : '$4.000'}`).first()).toBeVisible()
  expect(said(host)).toEqual(['goToRedeem', 'confirmTransaction'])
})

test.each([
  { country: 'CO', route: 'cashback/home' },
  { country: 'MX', route: 'rewards_mx/home' },
])('$country: the sheet opens with the new balance, and stays as it is while that is read anew', async road => {
  const host = await openModule(road)
  const redeem = button(/(Retirar|Usar mi) cashback/)
  const offer = page.getByRole('dialog').getByRole('button', { name: /Créditos|Zeltocréditos/ })
  const asked = () => host.requests.filter(({ path }) => path.endsWith('/balance')).length
  const readAnew = async () => {
    const before = asked()
    const answer = host.holdNext('/balance')
    rewardsChanged.emit()
    await expect.poll(asked).toBe(before + 1)
    return answer
  }
  await expect.element(redeem).toBeEnabled()

  const answer = await readAnew()
  await redeem.click()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  await delay(300)
  expect(offer.elements()).toHaveLength(0)
  answer()
  await expect.element(offer).toBeVisible()

  const answerAgain = await readAnew()
  await delay(100)
  expect(offer.elements()).toHaveLength(1)
  answerAgain()
})

test.each([
  { country: 'CO', route: 'cashback/home' },
  { country: 'MX', route: 'rewards_mx/home' },
])('$country: a balance that may be old is never offered, and the next press asks for the new one', async road => {
  const host = await openModule(road)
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
  await expect.element(sheet.getByRole('button', { name: /Créditos|Zeltocréditos/ })).toBeVisible()
})

test.each([
  ['rejected', 4000.13, 'Rechazado'],
  ['told twice', 4000.55, 'Aprobado'],
  ['never told of', 4000.21, 'Pendiente'],
])('A redeem that is %s reads so', async (_, amount, status) => {
  await openRedeem(amount)
  await expect.element(page.getByText(status)).toBeVisible()
})

test('Only the word on this very redeem decides, also with odd details', async () => {
  const host = await openRedeem(4000.21)
  await expect.poll(() => host.journal.argumentsOf('makeRealtimeMethod')).toHaveLength(1)
  const say = (state: string, params: object) => host.streams.emit('rewardsRedeem', { state, params })
  say('REJECTED', { event: 'REDEEM_RC', amount: 80 })
  say('REJECTED', {})
  say('APPROVED', { event: 'REDEEM_RC', amount: '4000.21', new_balance: 'poco' })
  await expect.element(page.getByText('Aprobado')).toBeVisible()
})

test('A redeem that the backend may have taken reads as pending, and is never sent again', async () => {
  const host = await openRedeem(4000)
  host.replyNext('/redeem', '<html>')
  await expect.element(page.getByText('Pendiente')).toBeVisible()
  await expect.element(button('Listo')).toBeVisible()
  expect(orders(host)).toHaveLength(1)
})

test('One confirmation is handed over once, though the host takes its time to go on', async () => {
  const validation = { enabled: false, amount: 0, message: '' }
  const offer = { reference: 'REDEEM_RC', redeem_option_name: 'Créditos', balance: 90_000, validation }
  const host = await openWith('cashback/redeem/amount', offer)
  host.replyNext('confirmTransaction', '{"resultType":"success","result":null}')
  await button('Confirmar').click()
  await delay(1500)
  await button('Confirmar').click()
  expect(said(host)).toEqual(['confirmTransaction'])
})

test('What the backend refuses is begun anew by the host alone', async () => {
  const host = await openRedeem(4000)
  host.failNext('/redeem', '{"code":"closed","message":"Hoy no"}')
  await button('Reintentar').dblClick()
  await expect.element(page.getByText('Aprobado')).toBeVisible()
  expect(said(host)).toEqual(['retry'])
  expect(orders(host)).toHaveLength(2)
})

test('The miles are those of the amount that stands there', async () => {
  const validation = { enabled: false, amount: 0, message: '' }
  const offer = { reference: 'REDEEM_LM', redeem_option_name: 'LifeMiles', balance: 90_000, validation }
  const host = await openWith('cashback/register/loyalty', offer)
  await page.getByRole('textbox').fill('A&1/2#3')
  await button('Continuar').dblClick()
  await expect.element(page.getByText('A&1/2#3')).toBeVisible()
  expect(orders(host).map(({ path }) => path.split('/').at(-1))).toEqual(['new-user?loyaltyId=A%261%2F2%233'])

  const late = host.holdNext('amount=20000.0')
  await amount.fill('20000')
  await expect.poll(() => host.requests.at(-1)?.path).toContain('amount=20000.0')
  await amount.fill('40000')
  await expect.element(page.getByText('300', { exact: true })).toBeVisible()
  late()
  await expect.element(page.getByText('300', { exact: true })).toBeVisible()
})
