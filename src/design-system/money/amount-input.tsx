import type { ComponentProps } from 'react'
import type { Currency } from '../../host-bridge/country'
import { AmountInputFormatter } from './amount-input-formatter'

interface AmountInputProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange'> {
  currency: Currency
  value: string
  onChange: (text: string) => void
}

/** A bare input whose text is kept as money of the currency while it is edited. */
export function AmountInput({ currency, value, onChange, ...input }: AmountInputProps) {
  return (
    <input
      autoComplete="off"
      inputMode="decimal"
      {...input}
      value={value}
      onChange={({ target, nativeEvent }) => {
        const edited = { text: target.value, caret: target.selectionStart ?? target.value.length }
        const { text, caret } = AmountInputFormatter(currency, value, edited)
        // Written here, before React compares: it would put the caret at the end.
        target.value = text
        const place = text === value && isForwardDeletion(nativeEvent) ? caret + 1 : caret
        target.setSelectionRange(place, place)
        if (text !== value) onChange(text)
      }}
    />
  )
}

/** Deleting a separator forwards changes nothing, so the caret steps over it. */
const isForwardDeletion = (event: Event) => event instanceof InputEvent && event.inputType === 'deleteContentForward'
