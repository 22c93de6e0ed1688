import type { MouseEvent } from 'react'
import type { Currency } from '../../host-bridge/country'
import { FormattedInput, type FormattedInputProps } from '../fields/formatted-input'
import { AmountInputFormatter } from './amount-input-formatter'

/** An unstyled input that formats its text as an amount while the user types. */
export const AmountInput = ({ currency, ...input }: Omit<FormattedInputProps, 'format'> & { currency: Currency }) => (
  <FormattedInput
    inputMode="decimal"
    {...input}
    format={edit => AmountInputFormatter(currency, edit)}
    onClick={skipSymbol}
  />
)

/** Moves the caret behind the symbol and a leading zero. At the start of a text, Backspace has no effect, and causes no event. */
function skipSymbol({ currentTarget: input }: MouseEvent<HTMLInputElement>) {
  const firstPosition = /^\D*0?/.exec(input.value)?.[0].length ?? 0
  if (Number(input.selectionEnd) <= firstPosition) input.setSelectionRange(firstPosition, firstPosition)
}
