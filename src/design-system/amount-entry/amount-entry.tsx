import type { Ref } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsButton } from '../button/ds-button'
import { DsAmountField } from '../fields/ds-amount-field'
import { parseAmount } from '../money/parse-amount'
import styles from './amount-entry.module.css'
import type { AmountInputRule } from './amount-input-rule'

interface AmountEntryProps {
  label: string
  /** The typed text, shared by field and button and kept by their screen. */
  text: string
  rule: AmountInputRule
  currency: Currency
}

interface AmountEditFieldProps extends AmountEntryProps {
  onChange: (text: string) => void
  ref?: Ref<HTMLInputElement>
}

/** Where an open amount is typed; says so when it breaks the rule. */
export function AmountEditField({ label, text, rule, currency, onChange, ref }: AmountEditFieldProps) {
  const amount = amountIn(text, currency)

  return (
    <div className={styles.field}>
      <DsAmountField
        ref={ref}
        label={label}
        currency={currency}
        value={text}
        onChange={onChange}
        error={amount !== undefined && !rule.isValid(amount)}
        helper={amount === undefined ? undefined : rule.errorOf(amount)}
        decimals={rule.decimalsAllowed}
        icon="filledEdit"
      />
    </div>
  )
}

interface AmountContinueButtonProps extends AmountEntryProps {
  onContinue: (amount: number) => unknown
}

/** Goes on with an amount that keeps to the rule. */
export function AmountContinueButton({ label, text, rule, currency, onContinue }: AmountContinueButtonProps) {
  const amount = amountIn(text, currency)
  const accepted = amount !== undefined && rule.isValid(amount)

  return (
    <div className={styles.button}>
      <DsButton disabled={!accepted} onPress={() => accepted && onContinue(amount)}>
        {label}
      </DsButton>
    </div>
  )
}

const amountIn = (text: string, currency: Currency) => (text === '' ? undefined : parseAmount(text, currency))
