import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { cardBasics } from '../../../dev-host/backend/card-basics'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const limitRoute = 'card_basics/spending_limit/home'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = page.getByRole('textbox')
const orders = ({ requests }: DevelopmentHost) =>
  requests.filter(({ requestMethod }) => requestMethod === 'put').map(({ body }) => body.custom_limit_amount)
const hurry = (host: DevelopmentHost) => {
  Object.assign(host.data(cardBasics), { limit: 3000, wait: 5 })
}

test.each([
  ['set', '9000', 'Tu nuevo límite de gasto es de $9,000.00', true],
  ['taken away with the whole credit line', '45000', 'Quitaste tu límite de gasto', true],
  ['pending when that takes longer', '9014', 'Necesitamos más tiempo para definir tu límite de gasto', false],
  [
    'pending when the answer is lost',
    '9000',
    'Necesitamos más tiempo para definir tu límite de gasto',
    false,
    'timeout',
  ],
])('A limit is %s', async (_, amount, outcome, isApproved, failure = '') => {
  const host = await openModule({ route: limitRoute }, hurry)
  await field.fill(amount)
  if (failure) host.failNext('custom-limit', failure)
  await button('Confirmar').dblClick()
  await expect.element(page.getByRole('heading', { name: outcome })).toBeVisible()
  await button('Entendido').dblClick()
  await expect.poll(() => host.messages).toEqual([{ messageId: 'reloadZeltoPayHomeAndWallet', params: null }])
  expect(orders(host)).toEqual([Number(amount)])
  const seen = { event: 'ZELP_CB_SPENDING_LIMIT_FINAL_SCREEN_VIEWED', params: null }
  expect(host.events.slice(1)).toEqual(isApproved ? [seen] : [])
})

test.each([
  ['declined', '9013'],
  ['refused', '9015'],
])('A limit that is %s can be changed and sent again', async (_, amount) => {
  const host = await openModule({ route: limitRoute }, hurry)
  await field.fill(amount)
  await button('Confirmar').click()
  await button('Reintentar').click()
  await expect.element(field).toHaveValue(`$9,0${amount.slice(2)}`)
  await field.fill('8000')
  await button('Confirmar').click()
  await expect.element(button('Entendido')).toBeVisible()
  expect(orders(host)).toEqual([Number(amount), 8000])
})

test('Who comes back the next day still has the limit that he has typed, against the credit line of that day', async () => {
  const host = await openModule({ route: limitRoute }, hurry)
  await field.fill('9000')
  Object.assign(host.data(cardBasics), { amount: 8000 })
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 })
  onTestFinished(() => void vi.useRealTimers())
  await page.getByRole('heading').first().click()
  await expect.element(button('Confirmar')).toBeDisabled()
  await expect.element(field).toHaveValue('$9,000')
})

test('What a limit may have changed is read anew on the page below, and on the one to which its user has gone on', async () => {
  const host = await openModule({ route: 'card_basics/cash_withdrawal/home' }, hurry)
  const asked = (path: string) => host.requests.filter(request => request.path.endsWith(path)).length
  await expect.poll(() => asked('cash-withdrawal')).toBe(1)
  await host.navigateTo(limitRoute)
  await field.fill('9000')
  await button('Confirmar').click()
  await button('Entendido').click()
  await expect.poll(() => asked('cash-withdrawal')).toBe(2)

  await host.navigateTo(limitRoute)
  await field.fill('8000')
  const answer = host.holdNext('custom-limit')
  await button('Confirmar').click()
  await host.navigateTo('card_basics/cash_withdrawal/home', { clearStack: true })
  await expect.poll(() => asked('cash-withdrawal')).toBe(3)
  answer()
  await expect.poll(() => asked('cash-withdrawal')).toBe(4)
})

test('A slide that the system takes away leaves no limit to confirm', async () => {
  await openModule({ route: limitRoute }, hurry)
  await expect.element(field).toHaveValue('$3,000')
  const thumb = page.getByRole('slider').element() as HTMLInputElement // a range input
  const touch = (event: Event) => thumb.dispatchEvent(event)
  touch(new PointerEvent('pointerdown', { bubbles: true, pointerType: 'touch' }))
  touch(new TouchEvent('touchmove', { bubbles: true }))
  thumb.stepUp(2)
  touch(new InputEvent('input', { bubbles: true }))
  await expect.element(field).toHaveValue('$4,000')
  touch(new PointerEvent('pointercancel', { bubbles: true, pointerType: 'touch' }))
  await expect.element(field).toHaveValue('$3,000')
  await expect.element(button('Confirmar')).toBeDisabled()
})

test('While a limit is being set, there is no way back, and who has tried that reads first how it ends', async () => {
  const host = await openModule({ route: limitRoute }, hurry)
  await field.fill('9000')
  const answer = host.holdNext('custom-limit')
  await button('Confirmar').click()
  host.back()
  answer()
  await expect.element(button('Entendido')).toBeVisible()
  host.back()
  await delay(1000)
  expect(host.messages).toEqual([])
  host.back()
  await expect.poll(() => host.messages).toEqual([{ messageId: 'goBack', params: null }])
})

test.each([
  [limitRoute, 'ZELP_CB_SPENDING_LIMIT_VIEWED', (host: DevelopmentHost) => host.messages.length],
  [
    'card_basics/cash_withdrawal/home',
    'ZELP_CB_CASH_WITHDRAWAL_VIEWED',
    (host: DevelopmentHost) => host.journal.argumentsOf('navigateBackMethod').length,
  ],
])('%s says that it can’t be shown, and leaves', async (route, event, exits) => {
  const host = await openModule({ route }, host => host.failNext('card/basics'))
  await expect.poll(() => exits(host)).toBe(1)
  expect(host.events).toEqual([{ event, params: { TYPE: 'ERROR' } }])
  expect(host.alerts).toEqual([{ message: 'Algo ocurrió. Por favor intenta más tarde.', alertType: 'error' }])
})
