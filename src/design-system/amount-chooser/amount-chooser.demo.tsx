import { type ComponentProps, useState } from 'react'
import { countryForCode } from '../../host-bridge/country'
import { shortAmount } from '../money/amount-formatter'
import { parseAmount } from '../money/parse-amount'
import { AmountChooser } from './amount-chooser'

const { currency } = countryForCode('MX')
const bounds = { min: 500, max: 10000 }
const money = (amount: number) => shortAmount(amount, currency)

export function Choosing() {
  const [text, setText] = useState(money(3500))
  const amount = parseAmount(text, currency)
  const [tooLow, tooHigh] = [amount < bounds.min, amount > bounds.max]
  const slide = (value: number) => setText(money(value))
  const chooser: ComponentProps<typeof AmountChooser> = {
    label: 'Límite de gasto',
    currency,
    text,
    onTextChange: setText,
    slider: { ...bounds, value: amount, step: 500, onChange: slide, onCancel: () => setText(text) },
    minimum: { text: `Mín. ${money(bounds.min)}`, error: tooLow },
    maximum: { text: `Máx. ${money(bounds.max)}`, error: tooHigh },
  }
  return (
    <div style={{ display: 'grid', gap: 32 }}>
      <AmountChooser {...chooser} error={tooLow || tooHigh ? 'El monto está fuera de los límites' : undefined} />
      <AmountChooser {...chooser} error="El monto no es válido" slider={{ ...chooser.slider, error: true }} />
      <AmountChooser {...chooser} slider={{ ...chooser.slider, disabled: true }} />
      <AmountChooser {...chooser} skeleton />
    </div>
  )
}
