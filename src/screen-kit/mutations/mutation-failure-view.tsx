import type { CopyTexts } from '../../copies/define-copies'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import type { PressHandler } from '../../design-system/press/use-press'
import type { PageErrorCopies } from '../copies'
import { usePage } from '../navigation/use-page'
import { customFailureMessage } from './failure-message'
import type { FailedMutation } from './mutation'

interface Props {
  readonly failure: Pick<FailedMutation, 'state' | 'error'>
  readonly texts: Pick<CopyTexts<typeof PageErrorCopies>, 'errorTitle' | 'errorRetry' | 'errorExit'>
  /** Says why the backend has rejected the mutation. If the result is unknown, the view shows another message. */
  readonly rejectedMessage: string
  /** Called by the retry button. If undefined, there is only an exit button. */
  readonly retry: RetryHandler | undefined
  /** Called by the exit button. By default, it leaves the page as its route declares. */
  readonly exit?: PressHandler
  /** Called by the back button. Default: `exit`. */
  readonly onBack?: PressHandler
}

/** Shown instead of a page whose mutation has failed, such as a payment. */
export function MutationFailureView({ failure, texts, rejectedMessage, retry, exit, onBack }: Props) {
  const { page } = usePage()
  const leave = exit ?? (() => page.exit())
  return (
    <FeedbackView
      final={!retry}
      title={texts.errorTitle}
      subtitle={customFailureMessage(failure, rejectedMessage)}
      retryLabel={texts.errorRetry}
      retry={retry}
      exitLabel={texts.errorExit}
      exit={leave}
      onBack={onBack ?? leave}
    />
  )
}
