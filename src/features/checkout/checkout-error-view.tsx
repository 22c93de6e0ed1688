import type { CopyTexts } from '../../copies/define-copies'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import type { ReferencedPaymentModuleCopies } from './copies'

type ErrorTexts = 'fullscreenErrorTitle' | 'fullscreenErrorSubtitle' | 'fullscreenErrorButtonTitle'

interface Props {
  readonly copy: Pick<CopyTexts<typeof ReferencedPaymentModuleCopies>, ErrorTexts>
  readonly event?: string
}

/** Error page with a button that returns to the host. */
export function CheckoutErrorView({ copy, event }: Props) {
  const { page } = usePage()
  const leave = () => page.exit()
  useTrackView(event)

  return (
    <FeedbackView
      title={copy.fullscreenErrorTitle}
      subtitle={copy.fullscreenErrorSubtitle}
      exitLabel={copy.fullscreenErrorButtonTitle}
      exit={leave}
      onBack={leave}
    />
  )
}
