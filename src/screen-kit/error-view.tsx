import type { CopyTexts } from '../copies/define-copies'
import { useCopy } from '../copies/use-copy'
import { FeedbackView } from '../design-system/feedback/feedback-view'
import type { RetryHandler } from '../design-system/press/tap-tracker'
import { PageErrorCopies } from './copies'
import { usePage } from './navigation/use-page'

interface PageErrorViewProps {
  /** Replaces the general error message. */
  readonly texts?: CopyTexts<typeof PageErrorCopies>
  readonly imageKey?: string
  /** Called by the retry button. Without `retry`, there is only an exit button. */
  readonly retry?: RetryHandler
}

/** Shown instead of a page that can't be loaded, with buttons to retry and to leave the page. */
export function PageErrorView(props: PageErrorViewProps) {
  const { page } = usePage()
  return <ErrorView {...props} exit={() => page.exit()} />
}

/** Like `PageErrorView`, but doesn't need the page context. */
export function ErrorView({ texts, imageKey, retry, exit }: PageErrorViewProps & { readonly exit: () => void }) {
  const defaultTexts = useCopy(PageErrorCopies)
  const { errorTitle, errorSubtitle, errorRetry, errorExit } = texts ?? defaultTexts
  return (
    <FeedbackView
      title={errorTitle}
      subtitle={errorSubtitle}
      imageKey={imageKey}
      retryLabel={errorRetry}
      retry={retry}
      exitLabel={errorExit}
      exit={exit}
      onBack={exit}
    />
  )
}
