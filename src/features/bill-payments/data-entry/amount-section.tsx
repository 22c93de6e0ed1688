/*
 * Shows the amount, the fee and, for billers with preset amounts, chips to choose from.
 * `draft.amountSource` decides whether the amount field can be edited and whether the chips
 * appear. Typing and choosing a chip both end in `change({ enteredAmount })`, and the new amount
 * comes back through the draft. The screen mounts this section once the balance is known, so the
 * initial text of the field can be taken from the amount at that moment.
 */
import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { announce } from '../../../design-system/announcement/announce'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { AmountFormatter, shortAmount } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { formatDecimal } from '../../../records'
import { useCountry, useTrackChange } from '../../../screen-kit/navigation/use-page'
import { formatFee } from '../checkout/build-payment-summary'
import { formatLimits, insertLimits } from '../checkout/package-limits'
import { ChoiceChips } from '../choice-chips'
import { BillPaymentsDataModuleCopies } from '../copies'
import type { BillServiceModel } from '../records'
import type { BillPaymentsRemoteConfig } from '../remote-config'
import type { BillDraft } from './use-bill-entry'

interface Props {
  readonly biller: BillServiceModel
  /**
   * Supplies the limits for the text of the range error. Whether the error appears is decided by
   * `draft.isOutOfRange`.
   */
  readonly config: BillPaymentsRemoteConfig
  readonly draft: BillDraft
  readonly disabled: boolean
}

/** The amount to pay: fixed, typed or selected, depending on the biller. */
export function AmountSection({ biller, config, draft, disabled }: Props) {
  const { amount, amountSource, isOutOfRange, balance, change } = draft
  const copy = useCopy(BillPaymentsDataModuleCopies)
  // The typed text is kept apart from the numeric amount, because formatting the parsed number on
  // each keystroke would overwrite what the user is typing.
  const { currency } = useCountry()
  /** The text in the amount field. Initially the amount due on a saved bill, or empty. */
  const [typedText, setTypedText] = useState(amount === 0 ? '' : AmountFormatter(amount, currency))
  const balanceAmount = balance.state === 'success' ? balance.amount : 0
  // A biller may come without a list of amounts. The empty default lets the checks below use
  // `length` and `includes`.
  const { amounts = [] } = biller

  // False if nothing is due, so that `||` below picks the other message.
  const amountDue = balanceAmount > 0 && `${copy.amountTitle} ${AmountFormatter(balanceAmount, currency)}`
  // Keyed by `amountSource`. With preset amounts and a balance of 0, for example, the user is
  // asked to choose an amount; with a balance of 80, the amount due is announced.
  const announcements = {
    biller: amountDue || copy.serviceWithAmountAsZeroMessage,
    options: amountDue || copy.chooseAmount,
    textField: undefined, // the field has the focus
  }
  useTrackChange(announcements[amountSource], announce)

  const handleChange = (text: string) => {
    setTypedText(text)
    // Even an amount of 0 replaces the balance, because `computeBillEntry` falls back to the
    // balance only if `enteredAmount` is missing.
    change({ enteredAmount: parseAmount(text, currency) })
  }

  // With preset amounts and nothing due, the amount field is left out and the chips stand alone. A
  // balance that isn't among the presets becomes the first chip: 80 with presets 20 and 50 gives
  // 80, 20, 50, while a balance of 50 adds no duplicate. The balance chip starts out selected,
  // because `amount` equals the balance until the user chooses.
  return (
    <>
      {(amountSource !== 'options' || balanceAmount > 0) && (
        <DsTextField
          ref={amountSource === 'textField' && typedText === '' ? focusOnMount : undefined}
          label={copy.amountTitle}
          inputMode="decimal"
          currency={currency}
          value={amountSource === 'textField' ? typedText : AmountFormatter(amount, currency)}
          onChange={handleChange}
          disabled={disabled || amountSource !== 'textField'}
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
      {amountSource === 'options' && amounts.length > 0 && (
        <ChoiceChips
          title={copy.chooseAmount}
          options={balanceAmount > 0 && !amounts.includes(balanceAmount) ? [balanceAmount, ...amounts] : amounts}
          getLabel={option => shortAmount(option, currency)}
          isSelected={option => option === amount}
          onSelect={enteredAmount => change({ enteredAmount })}
          disabled={disabled}
        />
      )}
    </>
  )
}

/**
 * Defined outside the component so that its identity is stable; React would call a new function
 * again after every render. React may pass null when it detaches the ref, hence the optional call.
 */
const focusOnMount = (input: HTMLInputElement | null) => input?.focus()
