import { useState } from 'react'
import { countryForCode } from '../../host-bridge/country'
import { AmountContinueButton, AmountEditField } from './amount-entry'
import { AmountInputRule } from './amount-input-rule'

const rule = new AmountInputRule({
  minimum: 50,
  maximum: 2000,
  step: 50,
  rangeError: 'Elige un monto entre 50 y 2000',
  stepError: 'El monto debe ser múltiplo de 50',
  decimalKeyboard: true,
})

export function OpenAmount() {
  const [text, setText] = useState('$120')
  const entry = { text, rule, currency: countryForCode('MX').currency }
  return (
    <div style={{ display: 'grid', gap: 32 }}>
      <AmountEditField {...entry} label="Monto" onChange={setText} />
      <AmountContinueButton {...entry} label="Continuar" onContinue={() => setText('')} />
    </div>
  )
}
