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

function pressKey(button: Locator) {
  button.element().focus()
  return userEvent.keyboard('{Enter}')
}
