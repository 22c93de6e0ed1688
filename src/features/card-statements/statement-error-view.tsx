import type { Copies } from '../../copies/define-copies'
import { useCopy } from '../../copies/use-copy'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { usePage } from '../../screen-kit/navigation/use-page'

export type ErrorCopies = Copies<'errorTitle' | 'errorSubtitle' | 'errorButtonPrimaryTitle'>

export function StatementErrorView({ copies, retry }: { copies: ErrorCopies; retry: RetryHandler }) {
  const copy = useCopy(copies)
  const { page } = usePage()
  return (
    <FeedbackView
      title={copy.errorTitle}
      subtitle={copy.errorSubtitle}
      retryLabel={copy.errorButtonPrimaryTitle}
      retry={retry}
      onBack={() => page.exit()}
    />
  )
}
