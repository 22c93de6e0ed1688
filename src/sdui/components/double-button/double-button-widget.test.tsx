import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '../../testing/open-page'

const doubleButton = (names: readonly string[], attributes: object = {}) => ({
  type: 'DoubleButtonComponent',
  id: 'choice',
  attributes: {
    form_id: 'transfer',
    buttons: names.map(text => ({ text, event: { analytics: { name: text, params: { to: 'name' } } } })),
    ...attributes,
  },
})

test.each([
  [['Entendido'], ['Entendido']],
  [
    ['No', 'Tal vez', 'Sí'],
    ['No', 'Sí'],
  ],
])('shows only the first and the last button: of %s, it shows %s', async (names, shown) => {
  await openPage([doubleButton(names)])
  await expect.element(page.getByRole('button', { name: shown[0] })).toBeVisible()
  expect(
    page
      .getByRole('button')
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(shown)
})

test.each([
  ['with the values of the form', true, 'Ana'],
  ['without the values of the form', false, 'name'],
])('a button runs its event %s', async (_, is_form_type, to) => {
  const name = {
    type: 'TextAmountInputComponent',
    id: 'name',
    attributes: { form_id: 'transfer', text_attributes: { hint: '¿A quién?', text_input_validator: {} } },
  }
  const host = await openPage([name, doubleButton(['Cancelar', 'Enviar'], { is_form_type })])
  await page.getByRole('textbox').fill('Ana')
  await page.getByRole('button', { name: 'Enviar' }).click()
  expect(host.events).toEqual([{ event: 'Enviar', params: { to } }])
})
