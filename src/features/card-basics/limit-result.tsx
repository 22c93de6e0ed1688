import { useCopy } from '../../copies/use-copy'
import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { LoaderView } from '../../design-system/feedback/loader-view'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { MutationCopies } from '../../screen-kit/copies'
import type { TransactionResult } from '../../screen-kit/mutations/track-transaction'
import type { MutationState } from '../../screen-kit/mutations/use-page-mutation'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { SpendingLimitModuleCopies } from './copies'

interface Props {
  readonly mutation: MutationState<TransactionResult>
  readonly limit: number
  /** True if the new limit is the full credit line, so that the card has no other limit. */
  readonly removesLimit: boolean
  readonly onRetry: () => void
}

/** Shows whether the new limit was set, with a retry button after a failure. */
export function LimitResult({ mutation, limit, removesLimit, onRetry }: Props) {
  const copy = useCopy(SpendingLimitModuleCopies)
  const { unknown } = useCopy(MutationCopies)
  const { page, country } = usePage()
  const { currency } = country
  const status =
    mutation.state === 'succeeded' ? mutation.data.status : mutation.state === 'unknown' ? 'pending' : 'failed'
  useTrackView(status === 'approved' ? 'ZELP_CB_SPENDING_LIMIT_FINAL_SCREEN_VIEWED' : undefined)
  if (mutation.state === 'running') {
    return <LoaderView title={copy.createdStatusTitle} subtitle={copy.createdStatusSubtitle} />
  }

  const isUnconfirmed = mutation.state === 'unknown' && !mutation.isAccepted
  const outcomes = {
    pending: {
      title: copy.pendingStatusTitle,
      description: isUnconfirmed ? unknown : copy.pendingStatusSubtitle,
      image: 'PENDING',
    },
    approved: removesLimit
      ? {
          title: copy.successNoLimitStatusTitle,
          description: copy.successNoLimitStatusSubtitle,
          image: 'REMOVED-SUCCESS',
        }
      : {
          title: `${copy.successStatusTitle} ${AmountFormatter(limit, currency)}`,
          description: copy.successStatusSubtitle,
          image: 'SUCCESS',
        },
    failed: { title: copy.errorStatusTitle, description: copy.errorStatusSubtitle, image: 'ERROR' },
  }
  const outcome = status === 'pending' || status === 'approved' ? status : 'failed'
  const { title, description, image } = outcomes[outcome]

  return (
    <FeedbackScreen
      title={title}
      description={description}
      imageKey={`ZELPY-BASICS-SPENDING-LIMIT-${image}`}
      primaryLabel={outcome === 'failed' ? copy.retryTitle : copy.agreeTitle}
      primaryAction={
        outcome === 'failed'
          ? onRetry
          : () => page.endVisit({ message: 'reloadZeltoPayHomeAndWallet', alwaysSend: true })
      }
    />
  )
}
