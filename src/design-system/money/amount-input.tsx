import type { Currency } from '../../host-bridge/country'
import { FormattedInput, type FormattedInputProps } from '../fields/formatted-input'
import { AmountInputFormatter } from './amount-input-formatter'

/** An unstyled input that formats its text as an amount while the user types. */
export const AmountInput = ({ currency, ...input }: Omit<FormattedInputProps, 'format'> & { currency: Currency }) => (
  <FormattedInput inputMode="decimal" {...input} format={edit => AmountInputFormatter(currency, edit)} />
)
