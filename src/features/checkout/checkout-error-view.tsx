import type { CopyTexts } from '../../copies/define-copies'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import type { ReferencedPaymentModuleCopies } from './copies'

type FailureTexts = 'fullscreenErrorTitle' | 'fullscreenErrorSubtitle' | 'fullscreenErrorButtonTitle'

interface Props {
  readonly copy: Pick<CopyTexts<typeof ReferencedPaymentModuleCopies>, FailureTexts>
  readonly event?: string
}

/** What the user came for didn't load. All ways lead back to the host, who can open the page anew. */
export function CheckoutErrorView({ copy, event }: Props) {
  const { exit } = usePage()
  const leave = () => exit('error')
  useTrackView(event)

  return (
    <FeedbackView
      title={copy.fullscreenErrorTitle}
      subtitle={copy.fullscreenErrorSubtitle}
      primaryLabel={copy.fullscreenErrorButtonTitle}
      primaryAction={leave}
      onBack={leave}
    />
  )
}
