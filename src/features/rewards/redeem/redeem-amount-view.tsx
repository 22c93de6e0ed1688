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
  /** Values above those of the cashback. */
  readonly detailsBefore?: ReactNode
  /** Values below them, for the amount that is typed. */
  readonly renderDetailsAfter?: (amount: number) => ReactNode
  /** What the host needs to go on with the redeem. */
  readonly createRequest: (amount: number) => object
  readonly onConfirm?: () => void
}

/** Asks how much of the cashback is redeemed, at first all of it. The host then takes over. */
export function RedeemAmountView({
  texts,
  offer,
  minimum,
  rangeError,
  detailsBefore: before,
  renderDetailsAfter: after,
  createRequest: request,
  onConfirm,
  ...screen
}: Props) {
  const { page, country } = usePage()
  const { currency } = country
  const money = (amount: number) => AmountFormatter(amount, currency)
  const { balance, pendingBalance } = offer
  const [text, setText] = useState(money(balance))
  const amount = parseAmount(text, currency)

  const whenEdited = useRef<() => void>(undefined)
  const edit = (text: string) => {
    whenEdited.current?.()
    setText(text)
  }
  const latest = useRef<{ readonly amount: number; isOver?: boolean; readonly end: Promise<unknown> }>(undefined)
  const confirm = (amount: number) => {
    // Another amount is another wish; the same, typed once more, isn't.
    if (latest.current?.amount !== amount || latest.current.isOver) {
      onConfirm?.()
      const end = askHostToRedeem(page, 'confirmTransaction', request(amount))
      const wish = { amount, end, isOver: false }
      latest.current = wish
      end.then(() => {
        wish.isOver = true
      })
    }
    const edited = new Promise<void>(resolve => {
      whenEdited.current = resolve
    })
    return Promise.race([latest.current.end, edited])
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
      <dl className={styles.facts}>
        {before}
        <ValueRow label={texts.availableCashback} color="var(--brandText)">
          {money(clearNoise(Math.min(Math.max(balance - amount, 0), balance)))}
        </ValueRow>
        {pendingBalance > 0 && (
          <ValueRow label={texts.pendingCashback} color="var(--warningText)">
            {money(pendingBalance)}
          </ValueRow>
        )}
        {after?.(amount)}
      </dl>
    </OpenAmountScreen>
  )
}
