import type { CopyTexts } from '../copies/define-copies'
import { useCopy } from '../copies/use-copy'
import { FeedbackView } from '../design-system/feedback/feedback-view'
import type { PressHandler } from '../design-system/press/use-press'
import { PageErrorCopies } from './copies'
import { failureMessage } from './mutations/failure-message'
import type { FailedMutation } from './mutations/mutation'
import { usePage } from './navigation/use-page'

interface PageErrorViewProps {
  /** By default, `PageErrorCopies`. */
  readonly texts?: CopyTexts<typeof PageErrorCopies>
  readonly imageKey?: string
  /** If the page shows a failed mutation, its error message becomes the subtitle. */
  readonly mutation?: FailedMutation
  /** Called by the retry button. Without this callback, there is only an exit button. */
  readonly retry?: PressHandler
}

/** Shown instead of a page that can't be loaded. The exit button leaves the page with the `error` exit of its route. */
export function PageErrorView(props: PageErrorViewProps) {
  const { exit } = usePage()
  return <ErrorView {...props} exit={() => exit('error')} />
}

/** Like `PageErrorView`, but also works outside of a page. */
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
