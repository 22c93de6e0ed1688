import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const sheet = page.getByRole('dialog')
const close = sheet.getByRole('button', { name: 'Entendido' })

/** Pays a gift card whose code is known; the backend's word on that waits for the returned function. */
async function buy(host: DevelopmentHost, code: string) {
  await button(/Serie Luna/).click()
  await button('$300').click()
  await button('Continuar').last().click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  const answer = host.holdNext('services/payment')
  const asked = () => host.requests.filter(({ path }) => path.endsWith('services/payment')).length
  const before = asked()
  await button('Ir a pagar').click()
  await expect.poll(asked).toBe(before + 1)
  return () => {
    const result = JSON.stringify({ transaction: { status: 'APPROVED' }, payload: { gift_card_code: code } })
    host.replyNext('/status', JSON.stringify({ requestResultType: 'success', result }))
    answer()
  }
}

const home = 'gift_cards_mx/home'

test('Codes that come while the user reads other pages stand there, one after the other, until he has closed each', async () => {
  const host = await openModule({ route: home })
  const answerFirst = await buy(host, 'LUNA-1')
  void host.open(home)
  const answerSecond = await buy(host, 'LUNA-2')
  void host.open(home)
  await expect.element(button(/Serie Luna/)).toBeVisible()
  answerFirst()
  await expect.element(sheet).toHaveTextContent('LUNA-1')
  answerSecond()

  // Neither a tap that was meant for the page, nor the way back, nor another part of the module takes it away.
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

test('A code that comes while the host has taken over is there when the user is back', async () => {
  const host = await openModule({ route: home })
  const answer = await buy(host, 'LUNA-3')
  void host.open(home)
  await expect.element(button(/Serie Luna/)).toBeVisible()
  host.back()
  await expect.poll(() => host.isAway).toBe(true)
  answer()
  await expect.poll(() => host.requests.some(({ path }) => path.endsWith('/status'))).toBe(true)
  void host.open(home)
  await expect.element(sheet).toHaveTextContent('LUNA-3')
})

test('Who keeps going back while the payment runs still reads its code, and leaves after that', async () => {
  const host = await openModule({ route: home })
  const answer = await buy(host, 'LUNA-4')
  const code = button(/LUNA-4/)
  const goBackUntil = async (isOver: () => boolean) => {
    while (!isOver()) {
      host.back()
      await delay(150)
    }
  }
  setTimeout(answer, 500)
  await goBackUntil(() => code.elements().length > 0)
  const shownAt = performance.now()
  await goBackUntil(() => performance.now() > shownAt + 600)
  expect(host.isAway).toBe(false)

  await delay(1000)
  host.back()
  await expect.poll(() => host.isAway).toBe(true)
})
