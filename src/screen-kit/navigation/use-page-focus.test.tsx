import { expect, test } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import { button, openModule } from '../../../dev-host/testing/open-module'

test.each([
  ['a keyboard, with a focus ring', true, pressKey],
  ['touch, without a focus ring', false, (button: Locator) => button.click()],
])(
  'focuses the heading or the text field of a new page, and restores the focus afterwards, for users of %s',
  async (_, hasRing, press) => {
    const host = await openModule({ route: 'pockets/your_pockets' })
    await expect.element(button(/Viaje a Oaxaca/)).toBeVisible()
    await press(button(/Viaje a Oaxaca/))
    await expect.element(page.getByRole('heading', { name: 'Viaje a Oaxaca' })).toHaveFocus()

    await press(button('Recargar'))
    await expect.element(page.getByRole('textbox', { name: /Cuánto/ })).toHaveFocus()
    await userEvent.keyboard('50')
    await expect.element(page.getByRole('textbox', { name: /Cuánto/ })).toHaveFocus()

    host.back()
    await expect.element(button('Recargar')).toHaveFocus()
    expect(getComputedStyle(button('Recargar').element()).outlineStyle).toBe(hasRing ? 'solid' : 'none')

    // Here, the back button opens the list as a new page.
    host.back()
    await expect.element(button(/Viaje a Oaxaca/)).toHaveFocus()
  },
)

test('if the pressed button disappears, the content that has replaced it receives the focus', async () => {
  await openModule({ route: 'pockets/your_pockets' })
  await button('Ver más bolsillos').click()
  await expect.element(button(/Cámara/)).toHaveFocus()

  await openModule({ route: 'bill_payments/home' }, host => {
    host.failNext('payments/search')
    host.failNext('recurring-payment')
  })
  await page.getByRole('button', { name: 'Reintentar' }).first().click()
  await expect.element(button(/4400120981/)).toHaveFocus()
  await button('Reintentar').click()
  await expect.element(button(/Luz de casa/)).toHaveFocus()

  await openModule({ route: 'subscriptions/home' })
  const month = page.getByText(/^\w+ de \d{4}$/)
  const currentMonth = (await month.findElement()).textContent
  await button(/^\w{3}$/).click()
  await expect.element(month).toHaveFocus()
  expect(month.element().textContent).not.toBe(currentMonth)
})

test('the pressed button has the focus again after a failed request, on a page and in a sheet', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  await button(/Emergencias/).click()
  await button('Ajustes').click()
  await button('Personalizar bolsillo').click()
  await page.getByRole('textbox').fill('Urgencias')
  host.failNext('pocket')
  await button('Guardar cambios').click()
  await expect.poll(() => host.alerts).toHaveLength(1)
  await expect.element(button('Guardar cambios')).toHaveFocus()

  const referrals = await openModule({ route: 'cashback/referrals' })
  await button('Cambiar el código').click()
  await page.getByRole('textbox').fill('andres77')
  referrals.failNext('referral', '{"code":"x","message":""}')
  await button('Guardar').click()
  await expect.element(page.getByText('Código no disponible')).toBeVisible()
  await expect.element(button('Guardar')).toHaveFocus()
})

test('a heading has the focus again after a sheet has closed', async () => {
  const host = await openModule({ country: 'CO', route: 'gift_cards/home' })
  await button(/Cine Grillo/).click()
  await page.getByRole('radio', { name: '4 entradas' }).click()
  await button('Continuar').click()
  const heading = page.getByRole('heading', { name: 'Revisa tu compra' })
  await expect.element(heading).toHaveFocus()
  host.back()
  await expect.element(page.getByRole('dialog')).toHaveFocus()
  host.back()
  await expect.element(heading).toHaveFocus()
})

test('if the pressed button is still disabled after a request, the label of the field above it receives the focus', async () => {
  await openModule({ country: 'CO', route: 'cashback/referrals/component' })
  const code = page.getByRole('textbox')
  await code.fill('nadie')
  await button('Validar').click()
  await expect.poll(() => document.activeElement).toBe(code.element().closest('label'))
})

function pressKey(button: Locator) {
  button.element().focus()
  return userEvent.keyboard('{Enter}')
}
