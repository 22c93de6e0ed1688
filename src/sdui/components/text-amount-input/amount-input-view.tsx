import { useState } from 'react'
import { DsAmountField } from '../../../design-system/fields/ds-amount-field'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { appSession } from '../../../host-bridge/session'
import { findEvent } from '../../engine/component-event'
import { useFormField } from '../../engine/use-form-field'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import { sduiTextStyle } from '../tokens/sdui-text-style'
import { spacingStyle } from '../tokens/spacing-style'
import { alignments } from './alignments'
import { amountError, isValidAmount } from './amount-rules'
import type { TextAmountInputComponent } from './text-amount-input-component'
import styles from './text-amount-input-widget.module.css'

/** An input for an amount of money. The amount can also be calculated from other fields. */
export function AmountInputView({ id, attributes, events }: WidgetProps<TextAmountInputComponent>) {
  const { currency } = appSession.country
  const [typed, setTyped] = useState('')
  const { amount_attributes: inputAttributes, is_valid } = attributes
  const rules = inputAttributes?.amount_input_validator

  const event = findEvent(events, 'onchanged')
  const validate = (amount: unknown) => (rules ? isValidAmount(rules, Number(amount)) : is_valid)
  const createChange = (text: string) => ({ value: parseAmount(text, currency), event })
  const fromAmount = (amount: number) => createChange(AmountFormatter(amount, currency))
  const initialAmount = fromAmount(inputAttributes?.default_value ?? 0).value
  const [field, form] = useFormField(id, attributes, initialAmount, {
    valid: validate(initialAmount),
    getEvents: () => [event],
    runsOnMount: initialAmount !== 0,
    textInput: true,
    fromAmount,
    validate,
    enabled: rules !== undefined,
  })
  if (!rules) form.sdui.logMistake(`The input "${id}" has no validator`)
  if (!field.visible || !inputAttributes || !rules) return null

  const amount = Number(field.value)
  const error = amountError(rules, amount, currency)
  const input = {
    currency,
    // Keep partially typed text such as "$12." as long as it parses to the amount in the form.
    value: parseAmount(typed, currency) === amount ? typed : amount === 0 ? '' : AmountFormatter(amount, currency),
    onChange: (text: string) => {
      setTyped(text)
      form.change(id, createChange(text))
    },
  }

  return (
    <div style={spacingStyle('margin', attributes)}>
      {inputAttributes.type === 'inputAmount' ? (
        <div className={styles.amount}>
          <DsAmountField
            {...input}
            label={inputAttributes.default_input_text}
            aria-label={inputAttributes.default_input_text || inputAttributes.hint}
            decimalKeyboard={currency.maxFractionDigits > 0}
            align={alignments[inputAttributes.text_align] ?? 'end'}
            helperText={error}
            error={error !== undefined}
            labelFont={sduiTextStyle(inputAttributes.label_text_style, 'headline1')}
            font={sduiTextStyle(inputAttributes.amount_text_style, 'headline1')}
          />
        </div>
      ) : (
        <DsTextField
          {...input}
          label={inputAttributes.hint}
          inputMode={currency.maxFractionDigits > 0 ? 'decimal' : 'numeric'}
          error={error}
          color={error ? sduiColor('negative') : undefined}
          labelColor={sduiColor(inputAttributes.floating_label_color, 'grayContentB')}
        />
      )}
    </div>
  )
}
