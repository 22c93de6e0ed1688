import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { usePage } from '../../screen-kit/navigation/use-page'

interface Props {
  readonly texts: {
    readonly errorTitle: string
    readonly errorSubtitle: string
    readonly errorPrimaryActionText: string
  }
}

/** Error page with a button that returns to the host. */
export function LoanErrorView({ texts }: Props) {
  const { page } = usePage()
  return (
    <div data-palette="light" style={{ blockSize: '100%' }}>
      <FeedbackScreen
        title={texts.errorTitle}
        description={texts.errorSubtitle}
        imageKey="ZELPY-PERSONAL-LOANS-ERROR"
        primaryLabel={texts.errorPrimaryActionText}
        primaryAction={() => page.exit()}
      />
    </div>
  )
}
