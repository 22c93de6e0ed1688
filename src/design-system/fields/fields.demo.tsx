import { useState } from 'react'
import { countryForCode } from '../../host-bridge/country'
import { DsAmountField } from './ds-amount-field'
import { DsSearchField } from './ds-search-field'
import { DsTextField } from './ds-text-field'

const { currency } = countryForCode('CO')

export function Texts() {
  const [alias, setAlias] = useState('')
  const [reference, setReference] = useState('000123456')
  const [amount, setAmount] = useState('$1.500')
  return (
    <>
      <DsTextField label="Alias" value={alias} onChange={setAlias} />
      <DsTextField label="Número de referencia" value={reference} onChange={setReference} inputMode="numeric" code />
      <DsTextField
        label="Valor a pagar"
        value={amount}
        onChange={setAmount}
        currency={currency}
        error="El monto debe ser mayor a $2.000"
      />
      <DsTextField label="Fecha límite" value="05/03/27" icon="calendar" onPress={() => {}} />
      <DsTextField label={longLabel} value={alias} onChange={setAlias} />
      <DsTextField label={longLabel} value={reference} onChange={setReference} />
      <DsTextField label="Comisión" value="Gratis" disabled />
      <DsTextField label="Alias" value="" disabled />
      <DsTextField label="Alias" value="" skeleton />
    </>
  )
}

const longLabel = 'Número de referencia o contrato, como está en tu factura'

export function Amounts() {
  const [text, setText] = useState('')
  const [tooMuch, setTooMuch] = useState('$900.000')
  const field = { currency, value: text, onChange: setText }
  return (
    <div style={{ display: 'grid', gap: 16, paddingInline: 16 }}>
      <DsAmountField {...field} label="Monto" helperText="Disponible: $350.000" divider />
      <DsAmountField {...field} label="Monto" helperText="El monto mínimo es $2.000" error />
      <DsAmountField
        {...field}
        label="Monto que quieres guardar cada mes"
        value={tooMuch}
        onChange={setTooMuch}
        helperText="El monto supera tu saldo"
        error
      />
      <DsAmountField {...field} label="Monto" disabled />
      <DsAmountField {...field} skeleton />
    </div>
  )
}

export function Headers() {
  const [text, setText] = useState('$250.000')
  const field = {
    currency,
    value: text,
    onChange: setText,
    variant: 'header',
    'aria-label': 'Límite de gasto',
  } as const
  return (
    <>
      <DsAmountField {...field} helperText="Es tu límite de gasto" />
      <DsAmountField {...field} helperText="El monto supera tu cupo" error />
      <DsAmountField {...field} disabled />
    </>
  )
}

export function Searches() {
  const [text, setText] = useState('')
  const search = { placeholder: 'Busca un servicio', onChange: setText }
  return (
    <div style={{ display: 'grid', gap: 16, paddingInline: 16 }}>
      <DsSearchField {...search} value={text} />
      <DsSearchField {...search} value="Luz" cancelLabel="Cancelar" onCancel={() => setText('')} />
    </div>
  )
}
