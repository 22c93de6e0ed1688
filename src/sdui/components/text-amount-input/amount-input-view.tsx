import { useState } from 'react'
import { DsAmountField } from '../../../design-system/fields/ds-amount-field'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { clearNoise, isMultipleOf } from '../../../design-system/money/clear-noise'
import { parseAmount } from '../../../design-system/money/parse-amount'
import type { Currency } from '../../../host-bridge/country'
import { appSession } from '../../../host-bridge/session'
import { sduiColor } from '../../tokens/sdui-color'
import { sduiTextStyle } from '../../tokens/sdui-text-style'
import { alignments } from './alignments'
import type { AmountInputValidator } from './input-validators'
import type { AmountInputComponentAttributes } from './text-amount-input-component'
import styles from './text-amount-input-widget.module.css'

interface Props {
  readonly attributes: AmountInputComponentAttributes | undefined
  /** A number, or the money text that a sum has put there. */
  readonly value: unknown
  readonly onChange: (amount: number, valid: boolean) => void
}

export function AmountInputView({ attributes, value, onChange }: Props) {
  const { currency } = appSession.country
  const [typed, setTyped] = useState('')
  const rules = attributes?.amount_input_validator
  if (!attributes || !rules) return null

  const amount = typeof value === 'number' ? clearNoise(value) : parseAmount(String(value ?? ''), currency)
  // What was typed stays as it stands, "$12.", for as long as it means the field's amount.
  const text = parseAmount(typed, currency) === amount ? typed : AmountFormatter(amount, currency)
  const broken = amount === 0 ? undefined : brokenRule(rules, amount)
  const error = broken && messageOf(broken, currency)

  const change = (text: string) => {
    setTyped(text)
    const amount = parseAmount(text, currency)
    onChange(amount, !brokenRule(rules, amount))
  }

  if (attributes.type !== 'inputAmount')
    return (
      <DsTextField
        label={attributes.hint}
        value={text}
        currency={currency}
        inputMode="decimal"
        error={error}
        color={error ? sduiColor('negative') : undefined}
        labelColor={sduiColor(attributes.floating_label_color, 'grayContentC')}
        onChange={change}
      />
    )
  return (
    <div className={styles.amount}>
      <DsAmountField
        currency={currency}
        value={text}
        label={attributes.default_input_text}
        aria-label={attributes.default_input_text || attributes.hint}
        decimals={currency.maxFractionDigits > 0}
        align={alignments[attributes.text_align] ?? 'end'}
        helper={error}
        error={broken !== undefined}
        labelFont={sduiTextStyle(attributes.label_text_style, 'headline1')}
        font={sduiTextStyle(attributes.amount_text_style, 'headline1')}
        onChange={change}
      />
    </div>
  )
}

interface BrokenRule {
  readonly message: string
  readonly limit: number
}

function brokenRule(rules: AmountInputValidator, amount: number): BrokenRule | undefined {
  const { max_amount, min_amount, multiple_amount } = rules
  if (amount > max_amount) return { message: rules.max_error_message, limit: max_amount }
  if (amount < min_amount) return { message: rules.min_error_message, limit: min_amount }
  if (!isMultipleOf(multiple_amount, amount)) return { message: rules.multiple_error_message, limit: multiple_amount }
  return undefined
}

const messageOf = ({ message, limit }: BrokenRule, currency: Currency) =>
  message.replace('@s', () => AmountFormatter(limit, currency))
