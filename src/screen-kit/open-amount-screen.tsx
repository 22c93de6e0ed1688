import type { ReactNode } from 'react'
import { AmountContinueButton, AmountEditField } from '../design-system/amount-entry/amount-entry'
import type { AmountInputRule } from '../design-system/amount-entry/amount-input-rule'
import { useCountry } from './navigation/use-page'
import styles from './open-amount-screen.module.css'
import { Screen } from './screen/screen'

interface Props {
  readonly title: string
  readonly description?: string
  /** Beside the title, which then scrolls away with the page. */
  readonly image?: ReactNode
  /** Between the title and the amount. */
  readonly facts?: ReactNode
  readonly amountLabel: string
  readonly rule: AmountInputRule
  /** The amount as it is typed, "$1,234.5". Its owner keeps it, and may propose one. */
  readonly text: string
  readonly onChange: (text: string) => void
  /** Under the amount; it scrolls with it. */
  readonly children?: ReactNode
  /** Stays above the button. */
  readonly note?: ReactNode
  readonly continueLabel: string
  readonly onContinue: (amount: number) => unknown
}

/** Asks for an amount of money. */
export function OpenAmountScreen({ title, description, image, facts, amountLabel, children, note, ...amount }: Props) {
  const { rule, text, onChange, continueLabel, onContinue } = amount
  const entry = { rule, text, currency: useCountry().currency }

  return (
    <Screen
      title={title}
      subtitle={description}
      trailing={image}
      shrinking={!image}
      footer={
        <>
          {note}
          <AmountContinueButton {...entry} label={continueLabel} onContinue={onContinue} />
        </>
      }
    >
      {facts && <div className={styles.facts}>{facts}</div>}
      <AmountEditField {...entry} autoFocus label={amountLabel} onChange={onChange} />
      {children}
    </Screen>
  )
}
