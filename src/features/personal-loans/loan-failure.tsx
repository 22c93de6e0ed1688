import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import type { Press } from '../../design-system/press/use-press'
import { usePage } from '../../screen-kit/navigation/use-page'

interface LoanFailureProps {
  readonly texts: {
    readonly errorTitle: string
    readonly errorSubtitle: string
    readonly errorPrimaryActionText: string
  }
  /** By default, the page is left as after an error. */
  readonly onPress?: Press
}

/** There is no way on but out. */
export function LoanFailure({ texts, onPress }: LoanFailureProps) {
  const { exit } = usePage()
  return (
    <div data-palette="light" style={{ blockSize: '100%' }}>
      <FeedbackScreen
        title={texts.errorTitle}
        description={texts.errorSubtitle}
        imageKey="ZELPY-PERSONAL-LOANS-ERROR"
        primaryLabel={texts.errorPrimaryActionText}
        primaryAction={onPress ?? (() => exit('error'))}
      />
    </div>
  )
}
