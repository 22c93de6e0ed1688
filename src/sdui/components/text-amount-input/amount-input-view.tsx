import { useState } from 'react'
import { DsAmountField } from '../../../design-system/fields/ds-amount-field'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { appSession } from '../../../host-bridge/session'
import { eventOf } from '../../events/component-event'
import { useFormField } from '../../forms/use-form-field'
import { insets } from '../../tokens/insets'
import { sduiColor } from '../../tokens/sdui-color'
import { sduiTextStyle } from '../../tokens/sdui-text-style'
import type { WidgetProps } from '../../widget-props'
import { alignments } from './alignments'
import { amountError, isValidAmount } from './amount-rules'
import type { TextAmountInputComponent } from './text-amount-input-component'
import styles from './text-amount-input-widget.module.css'

/** The form gets the amount that is read here, whether it was typed, came with the page or is the result of a sum. */
export function AmountInputView({ id, attributes, events }: WidgetProps<TextAmountInputComponent>) {
  const { currency } = appSession.country
  const [typed, setTyped] = useState('')
  const { amount_attributes: look, is_valid } = attributes
  const rules = look?.amount_input_validator

  const event = eventOf(events, 'onchanged')
  const judge = (amount: unknown) => (rules ? isValidAmount(rules, Number(amount)) : is_valid)
  const changeTo = (text: string) => {
    const value = parseAmount(text, currency)
    return { value, valid: judge(value), event }
  }
  const take = (amount: number) => changeTo(AmountFormatter(amount, currency))
  const first = take(look?.default_value ?? 0)
  const [field, form] = useFormField(id, attributes, first.value, {
    valid: first.valid,
    eventsOf: () => [event],
    runsOnMount: first.value !== 0,
    textInput: true,
    fromAmount: take,
    validate: judge,
    open: rules !== undefined,
  })
  if (!field.visible || !look || !rules) return null

  const amount = Number(field.value)
  const error = amountError(rules, amount, currency)
  const input = {
    currency,
    // What was typed stays as it stands, "$12.", for as long as it means the field's amount. Behind "$0.00" nothing could be typed.
    value: parseAmount(typed, currency) === amount ? typed : amount === 0 ? '' : AmountFormatter(amount, currency),
    onChange: (text: string) => {
      setTyped(text)
      form.change(id, changeTo(text))
    },
  }

  return (
    <div style={insets('margin', attributes)}>
      {look.type === 'inputAmount' ? (
        <div className={styles.amount}>
          <DsAmountField
            {...input}
            label={look.default_input_text}
            aria-label={look.default_input_text || look.hint}
            decimals={currency.maxFractionDigits > 0}
            align={alignments[look.text_align] ?? 'end'}
            helper={error}
            error={error !== undefined}
            labelFont={sduiTextStyle(look.label_text_style, 'headline1')}
            font={sduiTextStyle(look.amount_text_style, 'headline1')}
          />
        </div>
      ) : (
        <DsTextField
          {...input}
          label={look.hint}
          inputMode={currency.maxFractionDigits > 0 ? 'decimal' : 'numeric'}
          error={error}
          color={error ? sduiColor('negative') : undefined}
          labelColor={sduiColor(look.floating_label_color, 'grayContentB')}
        />
      )}
    </div>
  )
}
