import type { WidgetProps } from '../../widget-props'
import { AmountInputView } from './amount-input-view'
import type { TextAmountInputComponent } from './text-amount-input-component'
import { TextInputView } from './text-input-view'

/** A field for a text, a number, an e-mail address or an amount of money. */
export const TextAmountInputWidget = (input: WidgetProps<TextAmountInputComponent>) =>
  input.attributes.sub_type === 'amount' ? <AmountInputView {...input} /> : <TextInputView {...input} />
