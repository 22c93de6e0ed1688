import { expect, test } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'

const orders = ({ messages }: DevelopmentHost) =>
  messages.filter(({ messageId }) => messageId === 'startCheckout').map(({ params }) => JSON.parse(params ?? ''))

/** Enters a text like a phone keyboard that composes it. */
async function compose(text: string) {
  for (let end = 1; end <= text.length; end++)
    await cdp().send('Input.imeSetComposition', { text: text.slice(0, end), selectionStart: end, selectionEnd: end })
  await cdp().send('Input.insertText', { text })
}

test('a gift card has the price of the last selected product, even if another price loads later', async () => {
  const host = await openModule({ route: 'gift_cards_mx/home' })
  await button(/Cine Grillo$/).click()
  const respondLate = host.holdNext('tae_id=104')
  await page.getByText('2 entradas', { exact: true }).click()
  await page.getByText('4 entradas').click()
  respondLate()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect
    .poll(() => orders(host))
    .toMatchObject([{ amount: 348, amount_with_taxes: 350.5, recharge_option_id: 105 }])
})

test('the user can enter another amount for a gift card after going back', async () => {
  const host = await openModule({ route: 'gift_cards_mx/home' })
  await button(/Juego Zorro/).click()
  for (const amount of ['120', '150']) {
    await button('Otro monto').click()
    await page.getByRole('textbox').fill(amount)
    if (amount === '120') {
      await expect.element(button('Continuar').last()).toBeDisabled() // not a multiple of 50
      host.back()
    }
  }
  await button('Continuar').last().click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toMatchObject([{ amount: 150, amount_with_taxes: 154 }])
})

test('a top-up requires a complete phone number, and another option clears the selected package', async () => {
  const host = await openModule({ route: 'phone_recharges_mx/home' })
  await button(/Tucán/).click()
  const phone = page.getByRole('textbox', { name: 'Número de celular' })
  await phone.fill('551234567')
  await expect.element(button('Saldo')).not.toBeInTheDocument()
  await phone.clear()
  await userEvent.type(phone, '+525512345678')
  await expect.element(phone).toHaveValue('5512345678')
  await phone.clear()
  await compose('525512345678')
  await expect.element(phone).toHaveValue('5512345678')
  await button('Paquetes').click()
  await page.getByText('3 GB').click()
  await expect.element(button('Continuar')).toBeEnabled()
  await button('Saldo').click()
  await expect.element(button('Continuar')).toBeDisabled()
  await button('$200').click()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect
    .poll(() => orders(host))
    .toMatchObject([{ amount: 200, references: [{ id: 'phone_number', value: '5512345678' }] }])
})

test('in Brazil, only a pasted phone number loses its country code', async () => {
  await openModule({ country: 'BR', route: 'phone_recharges/home' })
  await button(/Tucán|Tucano/).click()
  const phone = page.getByRole('textbox', { name: 'Número de celular' })
  await phone.fill('+55 55 91234-5678')
  await expect.element(phone).toHaveValue('55912345678')
  await userEvent.type(phone, '9')
  await expect.element(phone).toHaveValue('559123456789') // 9123456789 would be the number of somebody else
  await expect.element(button('Continuar')).toBeDisabled()

  for (const text of ['+55 11 91234-567', '+55 11 91234-5678']) {
    await userEvent.tripleClick(phone)
    await cdp().send('Input.insertText', { text })
  }
  await expect.element(phone).toHaveValue('11912345678')
  await phone.clear()
  await userEvent.type(phone, '011912345678')
  await expect.element(phone).toHaveValue('11912345678')
})

const type = (field: string, text: string) => page.getByRole('textbox', { name: field }).fill(text)
const phone = () => type('Número de celular', '5512345678')

test.each<[string, string, RegExp, () => Promise<unknown>, object]>([
  [
    'a gift card of any amount',
    'gift_cards_mx/home',
    /Pixel Arena/,
    () => type('Monto', '110'),
    { amount: 110, amount_with_taxes: 115, category_id: 11, recharge_option_id: 112 },
  ],
  [
    'a gift card of one of the brand’s amounts',
    'gift_cards_mx/home',
    /Serie Luna/,
    () => button('$300').click(),
    {
      amount: 300,
      amount_with_taxes: 300,
      references: [{ id: 'bill_id', value: '5512345678' }],
      recharge_option_id: null,
    },
  ],
  [
    'a top-up with one of the operator’s amounts',
    'phone_recharges_mx/home',
    /Línea Lila/,
    async () => {
      await phone()
      await button('$100').click()
    },
    { amount: 100, amount_with_taxes: 100, category_id: 1, recharge_option_id: null },
  ],
  [
    'a top-up with a typed amount',
    'phone_recharges_mx/home',
    /Onda Norte/,
    async () => {
      await phone()
      await type('Monto', '9')
      await expect.element(button('Continuar')).toBeDisabled()
      await expect.element(page.getByText('El monto debe estar entre 10 y 20,000')).toBeVisible()
      await type('Monto', '35.5')
    },
    { amount: 35.5, amount_with_taxes: 37, category_id: 1, recharge_option_id: null },
  ],
])('the host’s checkout receives the order for %s', async (_, route, provider, enterAmount, order) => {
  const host = await openModule({ route, interactive: true }) // without a payment that would continue during the next test
  await button(provider).click()
  await enterAmount()
  await button('Continuar').last().click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toMatchObject([order])
})
