import { useState } from 'react'
import { countryForCode } from '../../host-bridge/country'
import { DsAmountField } from '../fields/ds-amount-field'
import { AmountFormatter } from './amount-formatter'
import { parseAmount } from './parse-amount'

export const Currencies = () => (
  <>
    {['AR', 'BR', 'CL', 'CO', 'CR', 'EC', 'MX', 'PE', 'UY', 'USA'].map(code => (
      <Typed key={code} code={code} />
    ))}
  </>
)

function Typed({ code }: { code: string }) {
  const { currency } = countryForCode(code)
  const [text, setText] = useState('')
  const amount = parseAmount(text, currency)
  return (
    <DsAmountField
      label={code}
      currency={currency}
      value={text}
      onChange={setText}
      decimalKeyboard={currency.maxFractionDigits > 0}
      helperText={`${AmountFormatter(amount, currency, { showDecimals: false })} · ${AmountFormatter(amount, currency)}`}
    />
  )
}
