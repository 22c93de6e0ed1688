import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const sheet = page.getByRole('dialog')
const close = sheet.getByRole('button', { name: 'Entendido' })

/** Buys a gift card with this code. The backend responds to the payment when the returned function is called. */
async function buy(host: DevelopmentHost, code: string) {
  await button(/Serie Luna/).click()
  await button('$300').click()
  await button('Continuar').last().click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  const respond = host.holdNext('services/payment')
  const paymentCount = () => host.requests.filter(({ path }) => path.endsWith('services/payment')).length
  const previousCount = paymentCount()
  await button('Ir a pagar').click()
  await expect.poll(paymentCount).toBe(previousCount + 1)
  return () => {
    const result = JSON.stringify({ transaction: { status: 'APPROVED' }, payload: { gift_card_code: code } })
    host.replyNext('/status', JSON.stringify({ requestResultType: 'success', result }))
    respond()
  }
}

const home = 'gift_cards_mx/home'

test('codes that arrive on another page are shown one after the other until the user dismisses them', async () => {
  const host = await openModule({ route: home })
  const respondToFirst = await buy(host, 'LUNA-1')
  void host.open(home)
  const respondToSecond = await buy(host, 'LUNA-2')
  void host.open(home)
  await expect.element(button(/Serie Luna/)).toBeVisible()
  respondToFirst()
  await expect.element(sheet).toHaveTextContent('LUNA-1')
  respondToSecond()

  // Neither taps meant for the page, nor the back button, nor another page dismiss the sheet.
  await expect.element(sheet).not.toHaveAttribute('data-motion')
  for (let tap = 0; tap < 3; tap++) await close.click({ force: true })
  host.back()
  void host.open('bill_payments_mx/home')
  await delay(1500)
  await sheet.getByRole('button', { name: /LUNA-1/ }).click()
  await expect.poll(() => host.journal.argumentsOf('copyToClipboardMethod')).toMatchObject([{ message: 'LUNA-1' }])

  await close.dblClick()
  await expect.element(sheet).toHaveTextContent('LUNA-2')
  await delay(1000)
  await close.click()
  await expect.element(sheet).not.toBeInTheDocument()
  await delay(1000)
  expect(sheet.elements()).toHaveLength(0)
  expect(host.alerts.filter(({ alertType }) => alertType !== 'info')).toEqual([])
})

test('a code is shown again if the host opens another page before the user has left', async () => {
  const host = await openModule({ route: home })
  const respond = await buy(host, 'LUNA-5')
  respond()
  await expect.element(button(/LUNA-5/)).toBeVisible()
  await delay(1500) // longer than other results need to count as read
  void host.open('bill_payments_mx/home')
  await expect.element(sheet).toHaveTextContent('LUNA-5')
})

test('a code that arrives while the user is outside of the module is shown when the user returns', async () => {
  const host = await openModule({ route: home })
  const respond = await buy(host, 'LUNA-3')
  void host.open(home)
  await expect.element(button(/Serie Luna/)).toBeVisible()
  host.back()
  await expect.poll(() => host.isModuleHidden).toBe(true)
  respond()
  await expect.poll(() => host.requests.some(({ path }) => path.endsWith('/status'))).toBe(true)
  void host.open(home)
  await expect.element(sheet).toHaveTextContent('LUNA-3')
})

test('pressing back repeatedly doesn’t skip the code of a running payment, but leaves a second later', async () => {
  const host = await openModule({ route: home })
  const respond = await buy(host, 'LUNA-4')
  const code = button(/LUNA-4/)
  const goBackUntil = async (isDone: () => boolean) => {
    while (!isDone()) {
      host.back()
      await delay(150)
    }
  }
  setTimeout(respond, 500)
  await goBackUntil(() => code.elements().length > 0)
  const shownAt = performance.now()
  await goBackUntil(() => performance.now() > shownAt + 600)
  expect(host.isModuleHidden).toBe(false)

  await delay(1000)
  host.back()
  await expect.poll(() => host.isModuleHidden).toBe(true)
})
