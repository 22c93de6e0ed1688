import { useFormField } from '../../forms/use-form-field'
import { insets } from '../../tokens/insets'
import type { WidgetProps } from '../../widget-props'
import { AmountInputView } from './amount-input-view'
import type { TextAmountInputComponent } from './text-amount-input-component'
import { TextInputView } from './text-input-view'

/** A field for a text, a number, an e-mail address or an amount of money. */
export function TextAmountInputWidget({ id, attributes, events }: WidgetProps<TextAmountInputComponent>) {
  const { sub_type, text, text_attributes, email_attributes, amount_attributes } = attributes
  const firstValue =
    sub_type === 'amount'
      ? (amount_attributes?.default_value ?? 0)
      : sub_type === 'email'
        ? (email_attributes?.default_value ?? '')
        : text
  const [field, form] = useFormField(id, attributes, firstValue)
  if (!field.visible) return null

  const eventOf = (wanted: 'click' | 'onchanged') => events.find(({ type }) => type === wanted)
  return (
    <div style={insets('margin', attributes)}>
      {sub_type === 'amount' ? (
        <AmountInputView
          attributes={amount_attributes}
          value={field.value}
          onChange={(value, valid) => form.change(id, { value, valid, event: eventOf('onchanged') })}
        />
      ) : (
        <TextInputView
          rules={sub_type === 'email' ? emailRules(email_attributes) : textRules(text_attributes)}
          inputMode={sub_type === 'email' ? 'email' : sub_type === 'number' ? 'decimal' : 'text'}
          label={sub_type === 'email' ? undefined : amount_attributes?.default_input_text}
          align={sub_type === 'email' ? undefined : amount_attributes?.text_align}
          value={String(field.value ?? '')}
          onChange={(value, valid) => form.change(id, { value, valid, text: value, event: eventOf('click') })}
        />
      )}
    </div>
  )
}

type Attributes = TextAmountInputComponent['attributes']

/** A text is valid by its length, whatever its pattern says; that decides on the message alone. */
const textRules = (attributes: Attributes['text_attributes']) => {
  const { text_input_validator: validator, hint = '', text_style } = attributes ?? {}
  return (
    validator && {
      ...validator,
      hint,
      text_style,
      isValid: (value: string) => Array.from(value).length >= validator.min_length,
    }
  )
}

/** An address is valid by its pattern. */
const emailRules = (attributes: Attributes['email_attributes']) => {
  const { email_input_validator: validator, hint = '' } = attributes ?? {}
  return validator && { ...validator, hint, isValid: (_: string, matches: boolean) => matches }
}
