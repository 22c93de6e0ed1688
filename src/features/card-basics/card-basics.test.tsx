import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { cardBasics } from '../../../dev-host/backend/card-basics'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const limitRoute = 'card_basics/spending_limit/home'
const field = page.getByRole('textbox')
const sentLimits = ({ requests }: DevelopmentHost) =>
  requests.filter(({ requestMethod }) => requestMethod === 'put').map(({ body }) => body.custom_limit_amount)
const useFastBackend = (host: DevelopmentHost) => {
  Object.assign(host.data(cardBasics), { limit: 3000, wait: 5 })
}

test.each([
  ['is set and confirmed', '9000', 'Tu nuevo límite de gasto es de $9,000.00', 'Así tienes más control', true],
  [
    'is removed by selecting the whole credit line',
    '45000',
    'Quitaste tu límite de gasto',
    'Ahora puedes usar toda',
    true,
  ],
  ['is pending if the backend needs longer', '9014', 'Necesitamos más tiempo', 'te avisaremos', false],
  ['is pending if the response is lost', '9000', 'Necesitamos más tiempo', 'No sabemos si', false, 'timeout'],
])('a new limit %s', async (_, amount, outcome, message, isApproved, failure = '') => {
  const host = await openModule({ route: limitRoute }, useFastBackend)
  await field.fill(amount)
  if (failure) host.failNext('custom-limit', failure)
  await button('Confirmar').dblClick()
  await expect.element(page.getByRole('heading', { name: outcome })).toBeVisible()
  await expect.element(page.getByText(message)).toBeVisible()
  await button('Entendido').dblClick()
  await expect.poll(() => host.messages).toEqual([{ messageId: 'reloadZeltoPayHomeAndWallet', params: null }])
  expect(sentLimits(host)).toEqual([Number(amount)])
  const viewed = { event: 'ZELP_CB_SPENDING_LIMIT_FINAL_SCREEN_VIEWED', params: null }
  expect(host.events.slice(1)).toEqual(isApproved ? [viewed] : [])
})

test.each([
  ['declined', '9013'],
  ['rejected', '9015'],
])('a %s limit can be changed and submitted again', async (_, amount) => {
  const host = await openModule({ route: limitRoute }, useFastBackend)
  await field.fill(amount)
  await button('Confirmar').click()
  await button('Reintentar').click()
  await expect.element(field).toHaveValue(`$9,0${amount.slice(2)}`)
  await field.fill('8000')
  await button('Confirmar').click()
  await expect.element(button('Entendido')).toBeVisible()
  expect(sentLimits(host)).toEqual([Number(amount), 8000])
})

test('keeps the typed limit until the next day, and validates it against the new credit line', async () => {
  const host = await openModule({ route: limitRoute }, useFastBackend)
  await field.fill('9000')
  Object.assign(host.data(cardBasics), { amount: 8000 })
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 })
  onTestFinished(() => void vi.useRealTimers())
  await page.getByRole('heading').first().click()
  await expect.element(button('Confirmar')).toBeDisabled()
  await expect.element(field).toHaveValue('$9,000')
})

test('a new limit refetches the data of the page below, and of a page that the user opens before the response', async () => {
  const host = await openModule({ route: 'card_basics/cash_withdrawal/home' }, useFastBackend)
  const requestCount = (path: string) => host.requests.filter(request => request.path.endsWith(path)).length
  await expect.poll(() => requestCount('cash-withdrawal')).toBe(1)
  await host.navigateTo(limitRoute)
  await field.fill('9000')
  await button('Confirmar').click()
  await button('Entendido').click()
  await expect.poll(() => requestCount('cash-withdrawal')).toBe(2)

  await host.navigateTo(limitRoute)
  await field.fill('8000')
  const respond = host.holdNext('custom-limit')
  await button('Confirmar').click()
  await host.navigateTo('card_basics/cash_withdrawal/home', { clearStack: true })
  await expect.poll(() => requestCount('cash-withdrawal')).toBe(3)
  respond()
  await expect.poll(() => requestCount('cash-withdrawal')).toBe(4)
})

test('restores the previous limit when the system cancels the touch on the slider', async () => {
  await openModule({ route: limitRoute }, useFastBackend)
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

test('ignores the system back button while a limit is submitted, and for a moment after the last attempt', async () => {
  const host = await openModule({ route: limitRoute }, useFastBackend)
  await field.fill('9000')
  const respond = host.holdNext('custom-limit')
  await button('Confirmar').click()
  host.back()
  respond()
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
])('%s shows an alert and closes if its data can’t be loaded', async (route, event, exits) => {
  const host = await openModule({ route }, host => host.failNext('card/basics'))
  await expect.poll(() => exits(host)).toBe(1)
  expect(host.events).toEqual([{ event, params: { TYPE: 'ERROR' } }])
  expect(host.alerts).toEqual([{ message: 'Algo ocurrió. Por favor intenta más tarde.', alertType: 'error' }])
})
