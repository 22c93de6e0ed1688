import { useEffect, useRef } from 'react'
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
  disabled?: boolean
  /** Ready to type in whenever its page appears. For a page that is about this amount alone. */
  autoFocus?: boolean
}

/** Where an open amount is typed; says so when it breaks the rule. */
export function AmountEditField({ text, rule, currency, autoFocus = false, ...field }: AmountEditFieldProps) {
  const amount = amountIn(text, currency)
  const error = amount === undefined ? undefined : rule.errorOf(amount)
  const input = useRef<HTMLInputElement>(null)

  // The browser's own autofocus would scroll the page that is still on its way in, and sleeps when it is uncovered.
  useEffect(() => {
    if (!autoFocus) return
    input.current?.focus({ preventScroll: true })
    input.current?.select()
  }, [autoFocus])

  return (
    <div className={styles.field}>
      <DsAmountField
        {...field}
        ref={input}
        variant="entry"
        currency={currency}
        value={text}
        error={amount !== undefined && !rule.isValid(amount)}
        helper={error}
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
