import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { countryForCode } from '../../host-bridge/country'
import { render } from '../testing'
import { AmountContinueButton, AmountEditField } from './amount-entry'
import { AmountInputRule } from './amount-input-rule'

const next = vi.fn()

function OpenAmount({ step }: { step?: number }) {
  const [text, setText] = useState('')
  const limits = { minimum: 50, maximum: 2000, rangeError: 'Fuera de rango', stepError: 'No es múltiplo' }
  const rule = new AmountInputRule({ ...limits, step, decimalKeyboard: true })
  const entry = { text, rule, currency: countryForCode('MX').currency }
  return (
    <>
      <AmountEditField {...entry} label="Monto" onChange={setText} />
      <AmountContinueButton {...entry} label="Continuar" onContinue={next} />
    </>
  )
}

test.each([
  [50, '150', undefined, 150],
  [50, '120', 'No es múltiplo', undefined],
  [50, '49', 'Fuera de rango', undefined],
  [50, '2000', undefined, 2000],
  [50, '2000.01', 'Fuera de rango', undefined],
  [0.1, '50.30', undefined, 50.3],
  [0.1, '50.35', 'No es múltiplo', undefined],
  [undefined, '1234.56', undefined, 1234.56],
  [undefined, '-60', 'Fuera de rango', undefined],
  [undefined, '', undefined, undefined],
])('step %s, input "%s": the error is %s, the accepted amount %s', async (step, typed, error, accepted) => {
  next.mockClear()
  render(<OpenAmount step={step} />)
  const field = page.getByLabelText('Monto')
  await field.fill(typed)
  await expect.element(field).toHaveAccessibleDescription(error ?? '')

  const button = page.getByRole('button', { name: 'Continuar' })
  if (accepted === undefined) await expect.element(button).toBeDisabled()
  else await button.click()
  expect(next.mock.calls).toEqual(accepted === undefined ? [] : [[accepted]])
})
