import { type ReactNode, useRef, useState } from 'react'
import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { roundFloat } from '../../../design-system/money/round-float'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { askHostForPage } from '../../../screen-kit/navigation/ask-host-for-page'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { persistedRedemptions } from './redeem'
import styles from './redeem-amount-view.module.css'

interface Props {
  readonly title: string
  readonly description?: string
  readonly image?: ReactNode
  readonly amountLabel: string
  readonly texts: {
    readonly availableCashback: string
    readonly pendingCashback: string
    readonly pendingCashbackInfo: string
    readonly confirmAction: string
  }
  readonly cashback: { readonly balance: number; readonly pendingBalance: number }
  readonly minimum: number
  readonly rangeError: string
  /** Rendered above the available cashback. */
  readonly detailsAbove?: ReactNode
  /** Rendered below the available cashback. */
  readonly renderDetailsBelow?: (amount: number) => ReactNode
  /** Returns the data that the host needs to redeem the amount. */
  readonly createParams: (amount: number) => object
  readonly onConfirm?: () => void
}

interface Confirmation {
  readonly amount: number
  /** Resolves when the host has opened the next screen. */
  readonly finished: Promise<unknown>
}

/** Lets the user enter the amount to redeem. */
export function RedeemAmountView({
  texts,
  cashback,
  minimum,
  rangeError,
  detailsAbove,
  renderDetailsBelow,
  createParams,
  onConfirm,
  ...screen
}: Props) {
  const { page, country } = usePage()
  const { currency } = country
  const format = (amount: number) => AmountFormatter(amount, currency)
  const { balance, pendingBalance } = cashback
  const [text, setText] = useState(format(balance))
  const amount = parseAmount(text, currency)

  const unblockButton = useRef<() => void>(undefined)
  const edit = (text: string) => {
    unblockButton.current?.()
    setText(text)
  }
  const running = useRef<Confirmation>(undefined)
  /** Sends each amount only once while the host is opening the next screen. */
  const confirm = (amount: number) => {
    if (running.current?.amount !== amount) {
      onConfirm?.()
      persistedRedemptions.forget() // the user may redeem the same amount again
      const confirmation = { amount, finished: askHostForPage(page, 'confirmTransaction', createParams(amount)) }
      running.current = confirmation
      confirmation.finished.then(() => {
        if (running.current === confirmation) running.current = undefined
      })
    }
    const edited = new Promise<void>(resolve => {
      unblockButton.current = resolve
    })
    return Promise.race([running.current.finished, edited])
  }
  const rule = new AmountInputRule({
    minimum: Math.max(minimum, 0.01),
    maximum: balance,
    rangeError,
    decimalKeyboard: currency.maxFractionDigits > 0,
  })

  return (
    <OpenAmountScreen
      {...screen}
      rule={rule}
      text={text}
      onChange={edit}
      note={pendingBalance > 0 && <p className={styles.note}>{texts.pendingCashbackInfo}</p>}
      continueLabel={texts.confirmAction}
      onContinue={confirm}
    >
      <dl className={styles.details}>
        {detailsAbove}
        <ValueRow label={texts.availableCashback} valueColor="var(--brandText)">
          {format(roundFloat(Math.min(Math.max(balance - amount, 0), balance)))}
        </ValueRow>
        {pendingBalance > 0 && (
          <ValueRow label={texts.pendingCashback} valueColor="var(--warningText)">
            {format(pendingBalance)}
          </ValueRow>
        )}
        {renderDetailsBelow?.(amount)}
      </dl>
    </OpenAmountScreen>
  )
}
