import { type ReactNode, useRef, useState } from 'react'
import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { clearNoise } from '../../../design-system/money/clear-noise'
import { parseAmount } from '../../../design-system/money/parse-amount'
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
  /** Returns the parameters of the message that confirms the redemption to the host. */
  readonly createRequest: (amount: number) => object
  readonly onConfirm?: () => void
}

interface RedeemRequest {
  readonly amount: number
  readonly finished: Promise<unknown>
  readonly isFinished: boolean
}

/** The user enters the amount to redeem, initially the whole balance. The host then opens the status screen. */
export function RedeemAmountView({
  texts,
  offer,
  minimum,
  rangeError,
  detailsBefore,
  renderDetailsAfter,
  createRequest,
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
  const latestRequest = useRef<RedeemRequest>(undefined)
  const confirm = (amount: number) => {
    // If the user confirms an unchanged amount again while the host is opening the next screen, no second message is sent.
    if (latestRequest.current?.amount !== amount || latestRequest.current.isFinished) {
      onConfirm?.()
      const finished = askHostToRedeem(page, 'confirmTransaction', createRequest(amount))
      const request = { amount, finished, isFinished: false }
      latestRequest.current = request
      finished.then(() => {
        request.isFinished = true
      })
    }
    const edited = new Promise<void>(resolve => {
      unblockButton.current = resolve
    })
    return Promise.race([latestRequest.current.finished, edited])
  }
  const rule = new AmountInputRule({
    minimum: Math.max(minimum, 0.01),
    maximum: balance,
    rangeError,
    decimalsAllowed: currency.maxFractionDigits > 0,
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
        <ValueRow label={texts.availableCashback} color="var(--brandText)">
          {format(clearNoise(Math.min(Math.max(balance - amount, 0), balance)))}
        </ValueRow>
        {pendingBalance > 0 && (
          <ValueRow label={texts.pendingCashback} color="var(--warningText)">
            {format(pendingBalance)}
          </ValueRow>
        )}
        {renderDetailsAfter?.(amount)}
      </dl>
    </OpenAmountScreen>
  )
}
