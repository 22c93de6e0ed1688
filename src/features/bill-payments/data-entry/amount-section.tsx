import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { AmountFormatter, shortAmount } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { formatDecimal } from '../../../records'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { formatFee } from '../checkout/build-checkout'
import { formatLimits, insertLimits } from '../checkout/package-limits'
import { ChoiceChips } from '../choice-chips'
import { BillPaymentsDataModuleCopies } from '../copies'
import type { BillServiceModel } from '../records'
import type { BillPaymentsRemoteConfig } from '../remote-config'
import type { BillDraft } from './use-bill-entry'

interface Props {
  readonly biller: BillServiceModel
  readonly config: BillPaymentsRemoteConfig
  readonly draft: BillDraft
  readonly disabled: boolean
}

/** How much is paid: what the biller asks, what the user types, or one of the biller's own amounts. */
export function AmountSection({ biller, config, draft, disabled }: Props) {
  const { amount, amountSource: amountBy, isOutOfRange, balance: consult, change } = draft
  const copy = useCopy(BillPaymentsDataModuleCopies)
  const { currency } = useCountry()
  /** A saved bill proposes what is due on it. */
  const [typed, setTyped] = useState(amount === 0 ? '' : AmountFormatter(amount, currency))
  const due = consult.state === 'success' ? consult.amount : 0
  const { amounts = [] } = biller

  const type = (text: string) => {
    setTyped(text)
    change({ enteredAmount: parseAmount(text, currency) })
  }

  return (
    <>
      {(amountBy !== 'choice' || due > 0) && (
        <DsTextField
          ref={amountBy === 'typing' && typed === '' ? focus : undefined}
          label={copy.amountTitle}
          inputMode="decimal"
          currency={currency}
          value={amountBy === 'typing' ? typed : AmountFormatter(amount, currency)}
          onChange={type}
          disabled={disabled || amountBy !== 'typing'}
          color="var(--inkStrong)"
          error={
            isOutOfRange
              ? insertLimits(copy.rangeErrorMessage, formatLimits(config, currency, formatDecimal))
              : undefined
          }
        />
      )}
      <DsTextField
        disabled
        color="var(--inkStrong)"
        label={copy.commissionTitle}
        value={formatFee(biller, copy.freeCommissionTitle, currency)}
      />
      {amountBy === 'choice' && amounts.length > 0 && (
        <ChoiceChips
          title={copy.chooseAmount}
          options={due > 0 && !amounts.includes(due) ? [due, ...amounts] : amounts}
          getLabel={each => shortAmount(each, currency)}
          isSelected={each => each === amount}
          onSelect={ownAmount => change({ enteredAmount: ownAmount })}
          disabled={disabled}
        />
      )}
    </>
  )
}

/** Nothing else is left to enter. */
const focus = (input: HTMLInputElement | null) => input?.focus()
