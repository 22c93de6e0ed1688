import type { CopyTexts } from '../copies/define-copies'
import { useCopy } from '../copies/use-copy'
import { FeedbackView } from '../design-system/feedback/feedback-view'
import type { PressHandler } from '../design-system/press/use-press'
import { PageErrorCopies } from './copies'
import { failureMessage } from './mutations/failure-message'
import type { FailedMutation } from './mutations/mutation'
import { usePage } from './navigation/use-page'

interface PageErrorViewProps {
  /** Replaces the general error message. */
  readonly texts?: CopyTexts<typeof PageErrorCopies>
  readonly imageKey?: string
  /** The failed mutation whose error message is shown as the subtitle. */
  readonly mutation?: FailedMutation
  /** Called by the retry button. Without `retry`, there is only an exit button. */
  readonly retry?: PressHandler
}

/** Shown instead of a page that can't be loaded, with buttons to retry and to leave the page. */
export function PageErrorView(props: PageErrorViewProps) {
  const { page } = usePage()
  return <ErrorView {...props} exit={() => page.exit()} />
}

/** Like `PageErrorView`, but doesn't need the page context. */
export function ErrorView({
  texts,
  imageKey,
  mutation,
  retry,
  exit,
}: PageErrorViewProps & { readonly exit: () => void }) {
  const defaultTexts = useCopy(PageErrorCopies)
  const { errorTitle, errorSubtitle, errorRetry, errorExit } = texts ?? defaultTexts
  return (
    <FeedbackView
      title={errorTitle}
      subtitle={mutation ? failureMessage(mutation, errorSubtitle) : errorSubtitle}
      imageKey={imageKey}
      primaryLabel={retry ? errorRetry : errorExit}
      primaryAction={retry ?? exit}
      secondaryLabel={errorExit}
      secondaryAction={retry && exit}
      onBack={exit}
    />
  )
}
