import { type ReactNode, useRef, useState } from 'react'
import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { clearNoise } from '../../../design-system/money/clear-noise'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { letHostRedeem } from './let-host-redeem'
import styles from './redeem-amount.module.css'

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
  readonly before?: ReactNode
  /** Values below them, for the amount that is typed. */
  readonly after?: (amount: number) => ReactNode
  /** What the host needs to go on with the redeem. */
  readonly request: (amount: number) => object
  readonly onConfirm?: () => void
}

/** Asks how much of the cashback is redeemed, at first all of it. The host then takes over. */
export function RedeemAmount({ texts, offer, minimum, rangeError, before, after, request, onConfirm, ...page }: Props) {
  const { currency } = useCountry()
  const money = (amount: number) => AmountFormatter(amount, currency)
  const { balance, pendingBalance } = offer
  const [text, setText] = useState(money(balance))
  const amount = parseAmount(text, currency)

  const whenEdited = useRef<() => void>(undefined)
  const edit = (text: string) => {
    whenEdited.current?.()
    setText(text)
  }
  const confirm = (amount: number) => {
    onConfirm?.()
    const edited = new Promise<void>(resolve => {
      whenEdited.current = resolve
    })
    // Another amount is another wish.
    return Promise.race([letHostRedeem('confirmTransaction', request(amount)), edited])
  }
  const rule = new AmountInputRule({
    minimum: Math.max(minimum, 0.01),
    maximum: balance,
    rangeError,
    decimalsAllowed: currency.maxFractionDigits > 0,
  })

  return (
    <OpenAmountScreen
      {...page}
      rule={rule}
      text={text}
      onChange={edit}
      note={pendingBalance > 0 && <p className={styles.note}>{texts.pendingCashbackInfo}</p>}
      continueLabel={texts.confirmAction}
      onContinue={confirm}
    >
      <dl className={styles.facts}>
        {before}
        <ValueRow label={texts.availableCashback} color="var(--fixedBrand)">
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
