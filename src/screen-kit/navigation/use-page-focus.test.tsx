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
    await hasFocus(page.getByRole('heading', { name: 'Viaje a Oaxaca' }))

    await press(button('Recargar'))
    await hasFocus(page.getByRole('textbox', { name: /Cuánto/ }))
    await userEvent.keyboard('50')
    await hasFocus(page.getByRole('textbox', { name: /Cuánto/ }))

    host.back()
    await hasFocus(button('Recargar'))
    expect(getComputedStyle(button('Recargar').element()).outlineStyle).toBe(hasRing ? 'solid' : 'none')

    // Here, the back button opens the list as a new page.
    host.back()
    await hasFocus(button(/Viaje a Oaxaca/))
  },
)

/** Focuses the window first, because the test runner sometimes moves the focus to its own document. */
function hasFocus(element: Locator) {
  window.focus()
  return expect.element(element).toHaveFocus()
}

function pressKey(button: Locator) {
  button.element().focus()
  return userEvent.keyboard('{Enter}')
}
