import type { WidgetProps } from '../../widget-props'
import { AmountInputView } from './amount-input-view'
import type { TextAmountInputComponent } from './text-amount-input-component'
import { TextInputView } from './text-input-view'

/** An input for a text, a number, an email address or an amount. */
export const TextAmountInputWidget = (input: WidgetProps<TextAmountInputComponent>) =>
  input.attributes.sub_type === 'amount' ? <AmountInputView {...input} /> : <TextInputView {...input} />
