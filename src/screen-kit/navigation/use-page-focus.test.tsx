import { expect, test } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import { button, openModule } from '../../../dev-host/testing/open-module'

test.each([
  ['keys, and sees a ring on the way', true, pressKey],
  ['a finger, and sees none', false, (button: Locator) => button.click()],
])(
  'Pages begin at their heading or their field, and go on where one was, for who uses %s',
  async (_, hasRing, press) => {
    window.focus() // an earlier test may have left it on the page around
    const host = await openModule({ route: 'pockets/your_pockets' })
    await expect.element(button(/Viaje a Oaxaca/)).toBeVisible()
    await press(button(/Viaje a Oaxaca/))
    await expect.element(page.getByRole('heading', { name: 'Viaje a Oaxaca' })).toHaveFocus()

    await press(button('Recargar'))
    await expect.element(page.getByRole('textbox')).toHaveFocus()
    await userEvent.keyboard('50')
    await expect.element(page.getByRole('textbox')).toHaveFocus()

    host.back()
    await expect.element(button('Recargar')).toHaveFocus()
    expect(getComputedStyle(button('Recargar').element()).outlineStyle).toBe(hasRing ? 'solid' : 'none')

    // The list comes back as a new page.
    host.back()
    await expect.element(button(/Viaje a Oaxaca/)).toHaveFocus()
  },
)

function pressKey(button: Locator) {
  button.element().focus()
  return userEvent.keyboard('{Enter}')
}
