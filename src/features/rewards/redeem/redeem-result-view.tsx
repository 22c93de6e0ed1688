import { useCopy } from '../../../copies/use-copy'
import { formatEnglishDay } from '../../../design-system/dates/iso-date'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { TransactionResultView } from '../../../design-system/result/transaction-result-view'
import { MutationCopies } from '../../../screen-kit/copies'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useTrackViewInMexico } from '../market'
import type { RedeemInput } from './records'
import type { RedeemResult } from './redeem'

interface Props {
  readonly input: RedeemInput
  readonly result: RedeemResult
  /** False if the backend may not have received the request. */
  readonly isAccepted: boolean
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

export function RedeemResultView({ input, result: { state, newBalance }, isAccepted, texts }: Props) {
  const { page, country } = usePage()
  const { unknown } = useCopy(MutationCopies)
  useTrackViewInMexico('ZELP_REWARDS_REDEEM_CONFIRMATION_SCREEN_VIEWED', { STATUS: state })

  const date = page.openedAt
  const format = (amount: number) => AmountFormatter(amount, country.currency)
  const { statusText, message } = {
    pending: { statusText: texts.statusPending, message: isAccepted ? texts.statusPendingNotification : unknown },
    approved: { statusText: texts.statusApproved, message: undefined },
    rejected: { statusText: texts.statusRejected, message: texts.statusRejectedNotification },
  }[state]

  return (
    <TransactionResultView
      status={state}
      statusText={statusText}
      amount={format(input.amount)}
      serviceName={texts.statusSubtitle}
      bannerText={message}
      details={[
        [texts.statusRowType, texts.statusSubtitle],
        [texts.statusRowDestination, input.destination],
        [texts.statusRowRemaining, newBalance === undefined ? undefined : format(newBalance)],
        [texts.statusRowDate, `${formatEnglishDay(date)} ${date.getFullYear()}`],
      ]}
      primaryLabel={texts.statusConfirm}
      primaryAction={() => page.exit()}
      onClose={() => page.exit()}
    />
  )
}
