import type { WidgetProps } from '../../engine/widget-props'
import { AmountInputView } from './amount-input-view'
import type { TextAmountInputComponent } from './text-amount-input-component'
import { TextInputView } from './text-input-view'

/** An input for text, numbers, email addresses or amounts. The name comes from the backend. */
export const TextAmountInputWidget = (input: WidgetProps<TextAmountInputComponent>) =>
  input.attributes.sub_type === 'amount' ? <AmountInputView {...input} /> : <TextInputView {...input} />
