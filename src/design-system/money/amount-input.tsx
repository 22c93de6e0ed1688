import type { Currency } from '../../host-bridge/country'
import { FormattedInput, type FormattedInputProps } from '../fields/formatted-input'
import { AmountInputFormatter } from './amount-input-formatter'

/** A bare input whose text is kept as money of the currency while it is edited. */
export const AmountInput = ({ currency, ...input }: Omit<FormattedInputProps, 'format'> & { currency: Currency }) => (
  <FormattedInput
    inputMode="decimal"
    {...input}
    format={edited => AmountInputFormatter(currency, input.value, edited)}
  />
)
