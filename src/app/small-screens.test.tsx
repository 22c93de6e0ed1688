import { expect, onTestFinished, test } from 'vitest'
import { type Locator, page } from 'vitest/browser'
import { button, openModule } from '../../dev-host/testing/open-module'

/** Resizes the screen until the test ends. `textSize` is a percentage. */
async function resize(width: number, height: number, textSize = 100) {
  onTestFinished(async () => {
    document.documentElement.style.fontSize = ''
    await page.viewport(360, 740)
  })
  document.documentElement.style.fontSize = `${textSize}%`
  await page.viewport(width, height)
}

/** Returns the part of the text that is visible, and the number of its lines. */
function measureText(text: Locator) {
  const element = text.element()
  const range = document.createRange()
  range.selectNodeContents(element)
  const { left, right } = range.getBoundingClientRect()
  const lines = new Set(Array.from(range.getClientRects(), ({ top }) => top)).size
  let isCutOff = left < 0 || right > innerWidth
  for (let box: Element | null = element; box; box = box.parentElement) {
    const clips = getComputedStyle(box).overflowX !== 'visible'
    if (clips && right > box.getBoundingClientRect().right + 1) isCutOff = true
  }
  return { isCutOff, lines }
}

test.each([
  ['the account', { country: 'MX', route: 'account-basics-mx/init' }, '$18,450.75'],
  ['a payment at a shop', { country: 'BR', route: 'checkout/referenced_payment' }, 'R$212,50'],
  ['a loan', { country: 'MX', route: 'personal_loans_mx/information' }, '$18,215.07'],
])('on a small phone with large text, the amount of %s is on one line and not cut off', async (_, settings, amount) => {
  await resize(320, 568, 200)
  await openModule(settings)
  if (settings.route.startsWith('personal_loans')) await button(/Simular/).click()
  const text = page.getByText(amount, { exact: true }).first()
  await expect.element(text).toBeVisible()
  expect(measureText(text)).toEqual({ isCutOff: false, lines: 1 })
})

test('above an open keyboard, the typed spending limit, its error and the button are visible', async () => {
  await openModule({ country: 'MX', route: 'card_basics/spending_limit/home' })
  const field = page.getByRole('textbox')
  await field.fill('1')
  await resize(320, 300, 160)
  field.element().scrollIntoView({ block: 'center' }) // as the browser does when the keyboard opens
  for (const element of [field, page.getByText('El monto es menor al mínimo'), button('Confirmar')])
    await expect.element(element).toBeInViewport({ ratio: 1 })
})

test('in landscape with an open keyboard, the user can scroll to the amount and to the button', async () => {
  await openModule({ country: 'CO', route: 'pockets/your_pockets' })
  await page.getByText('Viaje a Cartagena').click()
  await button('Recargar').click()
  const field = page.getByRole('textbox')
  await field.fill('50000')
  await resize(568, 140)
  for (const element of [field, button('Continuar'), page.getByRole('heading', { name: 'Recargar bolsillo' })]) {
    element.element().scrollIntoView()
    await expect.element(element).toBeInViewport({ ratio: 1 })
  }
})
