import { useState } from 'react'
import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { clearNoise } from '../../../design-system/money/clear-noise'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { track } from '../../../host-bridge/tracking'
import { closeThenTrack } from '../../../screen-kit/navigation/exit'
import { useExit, usePage, useViewed } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { nameAndCode } from '../events'
import { usePocket } from '../open-pocket'
import type { PocketTopUpArgs, PocketWithdrawArgs } from '../records'
import styles from './amount-screen.module.css'
import { moneyFlow } from './money-flow'
import { moneyMoves } from './money-moves'
import { PocketTransactionArgs, wishFor } from './records'

/** How much goes into the pocket, or out of it. */
export default function AmountScreen({ input }: { input: PocketTopUpArgs | PocketWithdrawArgs }) {
  const { accountCode, kind } = input
  const { events, summary, intoPocket, useMost, useAmountTexts } = moneyMoves[kind]
  const { pocket } = usePocket(input.pocket)
  const { page, country } = usePage()
  const { currency } = country
  const balance = useMost(input.balance, pocket)
  const pocketName = pocket.additionalData?.name ?? ''
  const most = AmountFormatter(balance, currency)
  const copy = useAmountTexts(most)
  const [text, setText] = useState('')

  const attempts = moneyFlow.of(page)
  const action = (ACTION: 'BACK' | 'CONTINUE') =>
    [events.amountAction, { TRACEABILITY_ID: attempts.latest, ...nameAndCode(pocket), ACTION }] as const
  useViewed(events.amountViewed, { TRACEABILITY_ID: attempts.latest })
  useExit(page => closeThenTrack(...action('BACK'))(page))

  const next = (amount: number) => {
    const traceabilityId = attempts.expected(wishFor({ pocket: input.pocket, kind, amount }))
    track(...action('CONTINUE'))
    const argument = new PocketTransactionArgs({
      accountCode: pocket.accountCode,
      pocketId: pocket.id,
      pocketName,
      amount,
      traceabilityId,
      userAccountCode: accountCode,
      kind,
      pocket: input.pocket,
    })
    page.open(summary, { argument, transition: 'right' })
  }

  /** What is shown is cut to cents. Who takes all of it out of a pocket empties it, however little that is. */
  const all = parseAmount(most, currency)
  const canEmpty = intoPocket < 0 && balance > 0
  const rule = new AmountInputRule({
    minimum: canEmpty ? Math.min(1, all) : 1,
    maximum: clearNoise(balance),
    rangeError: copy.outOfRange,
    decimalsAllowed: currency.maxFractionDigits > 0,
  })

  return (
    <OpenAmountScreen
      title={copy.title}
      facts={
        <dl className={styles.facts}>
          <ValueRow label={copy.available}>{most}</ValueRow>
          <ValueRow label={copy.pocket}>{pocketName}</ValueRow>
        </dl>
      }
      amountLabel={copy.amount}
      rule={rule}
      text={text}
      onChange={setText}
      continueLabel={copy.next}
      onContinue={amount => next(canEmpty && amount === all ? clearNoise(balance) : amount)}
    />
  )
}
