import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useTexts } from '../../../copies/use-copy'
import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { roundFloat } from '../../../design-system/money/round-float'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { send } from '../../../host-bridge/backend-request'
import { track } from '../../../host-bridge/tracking'
import { useBackHandler, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { pocketParams } from '../events'
import type { PocketTopUpArgs, PocketWithdrawArgs } from '../records'
import { balances } from '../requests'
import { usePocket } from '../selected-pocket'
import styles from './amount-screen.module.css'
import { PocketTransactionArgs } from './records'
import { transferKeyInput } from './send-transfer'
import { transferConfigs } from './transfer-configs'
import { transferFlow } from './transfer-flow'

export default function AmountScreen({ input }: { input: PocketTopUpArgs | PocketWithdrawArgs }) {
  const { accountCode, kind } = input
  const { events, summaryRoute, sign, amountTexts } = transferConfigs[kind]
  const { pocket } = usePocket(input.pocket)
  const { page, country } = usePage()
  const { currency } = country
  const isWithdrawal = sign < 0
  const availableBalance = useAvailableBalance(input.balance, !isWithdrawal)
  const maxAmount = isWithdrawal ? (pocket.balance ?? 0) : availableBalance
  const pocketName = pocket.additionalData?.name ?? ''
  const formattedMaxAmount = AmountFormatter(maxAmount, currency)
  const copy = amountTexts(useTexts(), formattedMaxAmount)
  const [text, setText] = useState('')

  const { keys } = transferFlow.get(page)
  const [traceabilityId, setTraceabilityId] = useState(() => keys.peek())
  const trackAction = (ACTION: 'BACK' | 'CONTINUE', TRACEABILITY_ID: string) =>
    track(events.amountAction, { TRACEABILITY_ID, ...pocketParams(pocket), ACTION })
  useTrackView(events.amountViewed, { TRACEABILITY_ID: traceabilityId })
  useBackHandler(() => {
    page.close()
    trackAction('BACK', traceabilityId)
  })

  const openSummary = (amount: number) => {
    const args = new PocketTransactionArgs({
      accountCode: pocket.accountCode,
      pocketId: pocket.id,
      pocketName,
      amount,
      traceabilityId: '',
      userAccountCode: accountCode,
      kind,
      pocket: input.pocket,
    })
    const argument = args.with({ traceabilityId: keys.peek(transferKeyInput(args)) })
    setTraceabilityId(argument.traceabilityId)
    trackAction('CONTINUE', argument.traceabilityId)
    page.open(summaryRoute, { argument, transition: 'right' })
  }

  // The user can empty a pocket by entering the displayed balance, even if it is rounded down to less than the minimum of 1.
  const displayedMaxAmount = parseAmount(formattedMaxAmount, currency)
  const canEmptyPocket = isWithdrawal && maxAmount > 0
  const rule = new AmountInputRule({
    minimum: canEmptyPocket ? Math.min(1, displayedMaxAmount) : 1,
    maximum: roundFloat(maxAmount),
    rangeError: copy.outOfRange,
    decimalKeyboard: currency.maxFractionDigits > 0,
  })

  return (
    <OpenAmountScreen
      title={copy.title}
      details={
        <dl className={styles.facts}>
          <ValueRow label={copy.available}>{formattedMaxAmount}</ValueRow>
          <ValueRow label={copy.pocket}>{pocketName}</ValueRow>
        </dl>
      }
      amountLabel={copy.amount}
      rule={rule}
      text={text}
      onChange={setText}
      continueLabel={copy.next}
      onContinue={amount =>
        openSummary(canEmptyPocket && amount === displayedMaxAmount ? roundFloat(maxAmount) : amount)
      }
    />
  )
}

/** The balance of the account, updated while the page is open. */
const useAvailableBalance = (initial: number, enabled: boolean) =>
  useQuery({
    queryKey: ['available balance'],
    initialData: initial,
    queryFn: async () => (await send(balances())).availableBalance,
    enabled,
  }).data
