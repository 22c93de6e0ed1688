import type { CopyTexts } from '../copies/define-copies'
import { useCopy } from '../copies/use-copy'
import { FeedbackView } from '../design-system/feedback/feedback-view'
import type { Press } from '../design-system/press/use-press'
import { PageErrorCopies } from './copies'
import { failureMessage } from './mutations/failure-message'
import type { FailedMutation } from './mutations/mutation'
import { usePage } from './navigation/use-page'

interface PageErrorViewProps {
  /** Where the page has words of its own: its copy, as it stands. */
  readonly texts?: CopyTexts<typeof PageErrorCopies>
  readonly imageKey?: string
  /** If the page shows a failed mutation: its result. */
  readonly mutation?: FailedMutation
  /** None where trying again can't help. */
  readonly retry?: Press
}

/** What stands in place of a page that can't be shown. It is left as the page's row says. */
export function PageErrorView(failure: PageErrorViewProps) {
  const { exit } = usePage()
  return <ErrorView {...failure} exit={() => exit('error')} />
}

/** The same where there is no page yet. */
export function ErrorView({
  texts,
  imageKey,
  mutation,
  retry,
  exit,
}: PageErrorViewProps & { readonly exit: () => void }) {
  const common = useCopy(PageErrorCopies)
  const { errorTitle, errorSubtitle, errorRetry, errorExit } = texts ?? common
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
