import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '../../testing/open-page'

const computeTotal = { type: 'math-evaluation', data: { expressions: [{ target: 'total', input: '{amount} * 2' }] } }

test('shows the instructions while the total is zero, both as "$0" and as "$0.00"', async () => {
  await openPage([
    {
      type: 'TextAmountInputComponent',
      id: 'amount',
      attributes: {
        form_id: 'transfer',
        sub_type: 'amount',
        amount_attributes: { default_input_text: 'Monto', amount_input_validator: { min_amount: 0, max_amount: 900 } },
      },
      events: [{ type: 'onchanged', action: computeTotal }],
    },
    {
      type: 'LabelComponent',
      id: 'total',
      attributes: {
        form_id: 'transfer',
        orientation: 'vertical',
        label_type: 'detail',
        text: 'Escribe un monto',
        value: '$0',
        confirmation_title_text: 'Pagas',
        disclaimer_text: 'Con impuestos',
      },
    },
  ])
  const amount = page.getByRole('textbox', { name: 'Monto' })
  await expect.element(page.getByText('Escribe un monto')).toBeVisible()

  await amount.fill('$12')
  await expect.element(page.getByText('$24.00')).toBeVisible()
  await expect.element(page.getByText('Pagas')).toBeVisible()
  await expect.element(page.getByText('Con impuestos')).toBeVisible()

  await amount.fill('$0')
  await expect.element(page.getByText('Escribe un monto')).toBeVisible()
  expect(page.getByText('Con impuestos').query()).toBeNull()
})
