import { useState } from 'react'
import { ownCopies } from '../../../copies/define-copies'
import { useCopy } from '../../../copies/use-copy'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { findEvent } from '../../engine/component-event'
import { useFormField } from '../../engine/use-form-field'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiTextStyle } from '../tokens/sdui-text-style'
import { spacingStyle } from '../tokens/spacing-style'
import { alignments } from './alignments'
import { matchesPattern } from './matches-pattern'
import type { TextAmountInputComponent, TextAmountInputComponentAttributes } from './text-amount-input-component'
import styles from './text-amount-input-widget.module.css'

export function TextInputView({ id, attributes, events }: WidgetProps<TextAmountInputComponent>) {
  const copy = useCopy(TextInputCopies)
  const input = attributes.sub_type === 'email' ? emailInput(attributes) : textInput(attributes)
  const isTooLong = (text: string) => Array.from(text).length > (input.rules?.max_length ?? Number.POSITIVE_INFINITY)
  const isValid = (text: string) => input.isValid(text) && !isTooLong(text)
  const [field, form] = useFormField(id, attributes, input.initialText, {
    validate: value => isValid(String(value)),
    getEvents: () => [findEvent(events)],
    textInput: true,
    enabled: input.rules !== undefined,
  })
  const value = String(field.value ?? '')
  const [typed, setTyped] = useState(value)
  const [changed, setChanged] = useState(value !== input.initialText)
  if (changed && !field.visible) setChanged(false) // a hidden field is reset
  const { rules, hint, label } = input
  if (!rules) form.sdui.logMistake(`The input "${id}" has no validator`)
  if (!field.visible || !rules) return null

  const findError = () => {
    if (isTooLong(value)) return copy.tooLong.replace('__MAX__', String(rules.max_length))
    return matchesPattern(rules.regex, value) ? '' : rules.error_message
  }
  // `trim` removes the space that keyboards add after a suggestion.
  const change = (typed: string) => {
    const text = typed.trim()
    setTyped(typed)
    setChanged(true)
    form.change(id, { value: text, text })
  }

  return (
    <div className={styles.row} style={spacingStyle('margin', attributes)}>
      {label && hint && <span className={styles.label}>{label}</span>}
      <div className={styles.field}>
        <DsTextField
          label={hint || label}
          value={typed.trim() === value ? typed : value}
          error={changed ? findError() : ''}
          inputMode={input.keyboard}
          code={input.keyboard !== 'text'}
          {...(input.keyboard === 'email' && { autoComplete: 'email' })}
          align={alignments[input.align] ?? 'start'}
          font={input.font}
          onChange={change}
        />
      </div>
    </div>
  )
}

/** The field doesn't cut off long texts, because a part of an account number can be the number of somebody else. */
const TextInputCopies = ownCopies('TextInputCopies', {
  tooLong: { es: 'Máximo __MAX__ caracteres', en: 'At most __MAX__ characters', pt: 'Máximo de __MAX__ caracteres' },
})

function textInput({ sub_type, text, text_attributes, amount_attributes }: TextAmountInputComponentAttributes) {
  const { hint = '', text_style, input_text_type, text_input_validator: rules } = text_attributes ?? {}
  const isNumber = sub_type === 'number' || input_text_type === 'number'
  return {
    initialText: text,
    rules,
    // In a field for text, the pattern only affects the error message.
    isValid: (typed: string) =>
      Array.from(typed).length >= (rules?.min_length ?? 0) &&
      (!isNumber || typed === '' || matchesPattern(rules?.regex ?? '', typed)),
    hint,
    label: amount_attributes?.default_input_text ?? '',
    align: amount_attributes?.text_align ?? 'start',
    keyboard: isNumber ? 'numeric' : 'text',
    font: text_style && sduiTextStyle(text_style),
  } as const
}

function emailInput({ email_attributes }: TextAmountInputComponentAttributes) {
  const { hint = '', default_value = '', email_input_validator: rules } = email_attributes ?? {}
  return {
    initialText: default_value,
    rules,
    isValid: (typed: string) => matchesPattern(rules?.regex ?? '', typed),
    hint,
    label: '',
    align: 'start',
    keyboard: 'email',
    font: undefined,
  } as const
}
