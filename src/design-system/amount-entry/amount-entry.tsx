import { useEffect, useRef } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsButton } from '../button/ds-button'
import { DsAmountField } from '../fields/ds-amount-field'
import { parseAmount } from '../money/parse-amount'
import styles from './amount-entry.module.css'
import type { AmountInputRule } from './amount-input-rule'

interface AmountEntryProps {
  label: string
  text: string
  rule: AmountInputRule
  currency: Currency
}

interface AmountEditFieldProps extends AmountEntryProps {
  onChange: (text: string) => void
  /** Focuses the field whenever its page becomes visible. */
  autoFocus?: boolean
}

/** A text field for an amount. Shows an error message if the amount is invalid. */
export function AmountEditField({ text, rule, currency, autoFocus = false, ...field }: AmountEditFieldProps) {
  const amount = parseInput(text, currency)
  const error = amount === undefined ? undefined : rule.getError(amount)
  const input = useRef<HTMLInputElement>(null)

  // The attribute `autofocus` would scroll the page during its opening animation, and has no effect when a hidden page reappears.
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
        helperText={error}
        decimalKeyboard={rule.decimalKeyboard}
        icon="filledEdit"
      />
    </div>
  )
}

interface AmountContinueButtonProps extends AmountEntryProps {
  onContinue: (amount: number) => unknown
}

/** A button that is disabled until the amount is valid. */
export function AmountContinueButton({ label, text, rule, currency, onContinue }: AmountContinueButtonProps) {
  const amount = parseInput(text, currency)
  const isValid = amount !== undefined && rule.isValid(amount)

  return (
    <div className={styles.button}>
      <DsButton disabled={!isValid} onPress={() => isValid && onContinue(amount)}>
        {label}
      </DsButton>
    </div>
  )
}

const parseInput = (text: string, currency: Currency) => (text === '' ? undefined : parseAmount(text, currency))
