import { type ReactNode, useRef, useState } from 'react'
import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { roundFloat } from '../../../design-system/money/round-float'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { askHostToRedeem } from './ask-host-to-redeem'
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
  readonly offer: { readonly balance: number; readonly pendingBalance: number }
  readonly minimum: number
  readonly rangeError: string
  /** Rendered above the available cashback. */
  readonly detailsBefore?: ReactNode
  /** Renders details of the entered amount below the available cashback. */
  readonly renderDetailsAfter?: (amount: number) => ReactNode
  /** Returns the parameters of the message that asks the host app to redeem the amount. */
  readonly createParams: (amount: number) => object
  readonly onConfirm?: () => void
}

interface Confirmation {
  readonly amount: number
  /** Resolves when the host app has opened the next screen. */
  readonly finished: Promise<unknown>
}

/** The user enters the amount to redeem, which is initially the whole balance. The host app then opens the page that redeems it. */
export function RedeemAmountView({
  texts,
  offer,
  minimum,
  rangeError,
  detailsBefore,
  renderDetailsAfter,
  createParams,
  onConfirm,
  ...screen
}: Props) {
  const { page, country } = usePage()
  const { currency } = country
  const format = (amount: number) => AmountFormatter(amount, currency)
  const { balance, pendingBalance } = offer
  const [text, setText] = useState(format(balance))
  const amount = parseAmount(text, currency)

  const unblockButton = useRef<() => void>(undefined)
  const edit = (text: string) => {
    unblockButton.current?.()
    setText(text)
  }
  const running = useRef<Confirmation>(undefined)
  /** Sends the amount to the host app. While the host is opening the next screen, another press doesn't send the same amount again. */
  const confirm = (amount: number) => {
    if (running.current?.amount !== amount) {
      onConfirm?.()
      const confirmation = { amount, finished: askHostToRedeem(page, 'confirmTransaction', createParams(amount)) }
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
        {detailsBefore}
        <ValueRow label={texts.availableCashback} valueColor="var(--brandText)">
          {format(roundFloat(Math.min(Math.max(balance - amount, 0), balance)))}
        </ValueRow>
        {pendingBalance > 0 && (
          <ValueRow label={texts.pendingCashback} valueColor="var(--warningText)">
            {format(pendingBalance)}
          </ValueRow>
        )}
        {renderDetailsAfter?.(amount)}
      </dl>
    </OpenAmountScreen>
  )
}
