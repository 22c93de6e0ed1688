import { useEffect, useRef } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsButton } from '../button/ds-button'
import { DsAmountField } from '../fields/ds-amount-field'
import { parseAmount } from '../money/parse-amount'
import styles from './amount-entry.module.css'
import type { AmountInputRule } from './amount-input-rule'

interface AmountEntryProps {
  label: string
  /** The typed text. The screen stores it, because the field and the button both use it. */
  text: string
  rule: AmountInputRule
  currency: Currency
}

interface AmountEditFieldProps extends AmountEntryProps {
  onChange: (text: string) => void
  disabled?: boolean
  /** Focuses the field each time its page becomes visible. For pages without other inputs. */
  autoFocus?: boolean
}

/** A text field for an amount. It shows an error if the amount breaks the rule. */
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

/** A button to continue. It is disabled until the amount is valid. */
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
