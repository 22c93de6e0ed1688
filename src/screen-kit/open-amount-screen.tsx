import type { ReactNode } from 'react'
import { AmountContinueButton, AmountEditField } from '../design-system/amount-entry/amount-entry'
import type { AmountInputRule } from '../design-system/amount-entry/amount-input-rule'
import { useCountry } from './navigation/use-page'
import styles from './open-amount-screen.module.css'
import { Screen } from './screen/screen'

interface Props {
  readonly title: string
  readonly description?: string
  /** Shown next to the title. */
  readonly image?: ReactNode
  /** Shown between the title and the amount. */
  readonly details?: ReactNode
  readonly amountLabel: string
  readonly rule: AmountInputRule
  /** The value of the controlled input, such as "$1,234.5". */
  readonly text: string
  readonly onChange: (text: string) => void
  /** Shown below the amount, and scrolls with the page. */
  readonly children?: ReactNode
  /** Shown above the button. */
  readonly note?: ReactNode
  readonly continueLabel: string
  readonly onContinue: (amount: number) => unknown
}

/** A screen in which the user enters an amount of money. */
export function OpenAmountScreen({
  title,
  description,
  image,
  details,
  amountLabel,
  children,
  note,
  ...amount
}: Props) {
  const { rule, text, onChange, continueLabel, onContinue } = amount
  const entry = { rule, text, currency: useCountry().currency }

  return (
    <Screen
      title={title}
      subtitle={description}
      trailing={image}
      shrinking={!image}
      note={note}
      footer={<AmountContinueButton {...entry} label={continueLabel} onContinue={onContinue} />}
    >
      {details && <div className={styles.details}>{details}</div>}
      <AmountEditField {...entry} autoFocus label={amountLabel} onChange={onChange} />
      {children}
    </Screen>
  )
}
