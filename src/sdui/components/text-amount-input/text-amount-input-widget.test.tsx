import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { countryForCode } from '../../../host-bridge/country'
import { appSession } from '../../../host-bridge/session'
import { openPage } from '../../testing/open-page'

const input = (id: string, attributes: object) => ({
  type: 'TextAmountInputComponent',
  id,
  attributes: { form_id: 'transfer', is_valid: false, ...attributes },
})

const name = input('name', {
  text_attributes: {
    hint: '¿A quién?',
    text_input_validator: { min_length: 3, regex: '^[^0-9]*$', error_message: 'Escribe solo letras' },
  },
})
const amount = input('amount', {
  sub_type: 'amount',
  amount_attributes: {
    default_input_text: 'Monto',
    amount_input_validator: {
      min_amount: 50,
      max_amount: 8000,
      multiple_amount: 0.5,
      min_error_message: 'Envía al menos @s',
      max_error_message: 'Envía hasta @s',
      multiple_error_message: 'Envía múltiplos de @s',
    },
  },
})
const send = {
  type: 'ButtonComponent',
  id: 'send',
  attributes: { form_id: 'transfer', text: 'Enviar' },
  events: [{ action: { type: 'http-request', data: { path: 'transfers', method: 'post' } } }],
}

test('a form can be submitted when all fields are valid, and sends their values', async () => {
  const host = await openPage([send, name, amount])
  const button = page.getByRole('button', { name: 'Enviar' })
  await expect.element(button).toBeDisabled()

  await page.getByLabelText('¿A quién?').fill('Ana 2')
  await expect.element(page.getByText('Escribe solo letras')).toBeVisible()
  await page.getByLabelText('¿A quién?').fill('')
  await userEvent.type(page.getByLabelText('¿A quién?'), 'Ana Ruiz ')
  await expect.element(page.getByText('Escribe solo letras')).not.toBeInTheDocument()
  await expect.element(button).toBeDisabled()

  const field = page.getByLabelText('Monto')
  for (const [typed, message] of [
    ['49.5', 'Envía al menos $50.00'],
    ['8000.5', 'Envía hasta $8,000.00'],
    ['60.25', 'Envía múltiplos de $0.50'],
  ]) {
    await field.fill('')
    await userEvent.type(field, typed ?? '')
    await expect.element(page.getByText(message ?? '')).toBeVisible()
    await expect.element(button).toBeDisabled()
  }
  for (const limit of ['50', '8000']) {
    await field.fill(limit)
    await expect.element(button).toBeEnabled()
  }
  await field.fill('')
  await userEvent.type(field, '1234.5')
  await expect.element(field).toHaveValue('$1,234.5')
  await button.click()
  await expect
    .poll(() => host.requests.at(-1))
    .toMatchObject({ path: 'transfers', body: { name: 'Ana Ruiz', amount: 1234.5 } })
})

test('only the digits of a pasted number are sent, and only if it has no error', async () => {
  const account = input('account', {
    sub_type: 'number',
    text_attributes: {
      hint: 'Cuenta',
      text_input_validator: { min_length: 10, max_length: 16, regex: '^0', error_message: 'Empieza con 0' },
    },
  })
  const host = await openPage([send, account])
  const [field, button] = [page.getByLabelText('Cuenta'), page.getByRole('button', { name: 'Enviar' })]
  for (const [number, error] of [
    ['0127 4100 9823 5510 7', 'Máximo 16 caracteres'],
    ['127-4100-9823-5510', 'Empieza con 0'],
  ] as const) {
    await field.fill(number)
    await expect.element(field).toHaveAccessibleDescription(error)
    await expect.element(button).toBeDisabled()
  }
  await field.fill('0127 4100-9823-5510')
  await button.click()
  await expect.poll(() => host.requests.at(-1)?.body).toEqual({ account: '0127410098235510' })
})

test('undo restores earlier amounts, but doesn’t continue in other fields', async () => {
  await openPage([name, amount])
  const [recipient, field] = [page.getByLabelText('¿A quién?'), page.getByLabelText('Monto')]
  await userEvent.type(recipient, 'Ana')
  await userEvent.type(field, '50')
  for (const text of ['$5', '', '', '']) {
    await userEvent.keyboard('{Control>}z{/Control}')
    await expect.element(field).toHaveValue(text)
  }
  await expect.element(recipient).toHaveValue('Ana')
})

test.each([
  ['CO', '1234,5', '$1.234,5'],
  ['BR', '1234,5', 'R$1.234,5'],
  ['PE', '1234.5', 'S/ 1,234.5'],
  ['CR', '1234', '₡1,234'],
])('formats a typed amount in the currency of %s', async (code, typed, shown) => {
  const host = await openPage([name, amount, send])
  appSession.country = countryForCode(code)
  await page.getByLabelText('¿A quién?').fill('Ana')
  const field = page.getByLabelText('Monto')
  await userEvent.type(field, typed)
  await expect.element(field).toHaveValue(shown)
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect.poll(() => host.requests.at(-1)?.body).toEqual({ name: 'Ana', amount: Number(typed.replace(',', '.')) })
})
