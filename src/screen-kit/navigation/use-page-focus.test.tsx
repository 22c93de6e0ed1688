import { expect, test } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import { button, openModule } from '../../../dev-host/testing/open-module'

test.each([
  ['keys, and sees a ring on the way', true, pressKey],
  ['a finger, and sees none', false, (button: Locator) => button.click()],
])(
  'Pages begin at their heading or their field, and go on where one was, for who uses %s',
  async (_, hasRing, press) => {
    const host = await openModule({ route: 'pockets/your_pockets' })
    await expect.element(button(/Viaje a Oaxaca/)).toBeVisible()
    await press(button(/Viaje a Oaxaca/))
    await hasFocus(page.getByRole('heading', { name: 'Viaje a Oaxaca' }))

    await press(button('Recargar'))
    await hasFocus(page.getByRole('textbox'))
    await userEvent.keyboard('50')
    await hasFocus(page.getByRole('textbox'))

    host.back()
    await hasFocus(button('Recargar'))
    expect(getComputedStyle(button('Recargar').element()).outlineStyle).toBe(hasRing ? 'solid' : 'none')

    // The list comes back as a new page.
    host.back()
    await hasFocus(button(/Viaje a Oaxaca/))
  },
)

/** On a busy machine, what runs the tests takes the focus for the page around now and then. */
function hasFocus(element: Locator) {
  window.focus()
  return expect.element(element).toHaveFocus()
}

function pressKey(button: Locator) {
  button.element().focus()
  return userEvent.keyboard('{Enter}')
}
