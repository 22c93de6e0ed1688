import { englishDay } from '../../../design-system/dates/date-digits'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { TransactionResultView } from '../../../design-system/result/transaction-result-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useTrackViewInMexico } from '../edition'
import type { RedeemInput } from './records'
import type { RedeemResult } from './redeem'

interface Props {
  readonly input: RedeemInput
  readonly result: RedeemResult
  readonly texts: {
    readonly statusSubtitle: string
    readonly statusPendingNotification: string
    readonly statusRejectedNotification: string
    readonly statusRejected: string
    readonly statusApproved: string
    readonly statusPending: string
    readonly statusRowType: string
    readonly statusRowDestination: string
    readonly statusRowRemaining: string
    readonly statusRowDate: string
    readonly statusConfirm: string
  }
}

/** What became of a redeem. */
export function RedeemResultView({ input: wish, result: { state, newBalance }, texts }: Props) {
  const { page, exit, country } = usePage()
  useTrackViewInMexico('ZELP_REWARDS_REDEEM_CONFIRMATION_SCREEN_VIEWED', { STATUS: state })

  const day = page.openedAt
  const money = (amount: number) => AmountFormatter(amount, country.currency)
  const { statusText, notice } = {
    pending: { statusText: texts.statusPending, notice: texts.statusPendingNotification },
    approved: { statusText: texts.statusApproved, notice: undefined },
    rejected: { statusText: texts.statusRejected, notice: texts.statusRejectedNotification },
  }[state]

  return (
    <TransactionResultView
      status={state}
      statusText={statusText}
      amount={money(wish.amount)}
      serviceName={texts.statusSubtitle}
      bannerText={notice}
      details={[
        [texts.statusRowType, texts.statusSubtitle],
        [texts.statusRowDestination, wish.destination],
        [texts.statusRowRemaining, newBalance === undefined ? undefined : money(newBalance)],
        [texts.statusRowDate, `${englishDay(day)} ${day.getFullYear()}`],
      ]}
      primaryLabel={texts.statusConfirm}
      primaryAction={() => exit()}
      onClose={() => exit()}
    />
  )
}
