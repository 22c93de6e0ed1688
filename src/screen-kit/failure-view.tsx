import type { CopyTexts } from '../copies/keys'
import { useCopy } from '../copies/use-copy'
import { FeedbackView } from '../design-system/feedback/feedback-view'
import type { Press } from '../design-system/press/use-press'
import { FailureCopies } from './copies'

interface Props {
  /** Where the page has words of its own. */
  readonly texts?: CopyTexts<typeof FailureCopies>
  /** None where trying again can't help. */
  readonly retry?: Press
  readonly exit: () => void
}

/** What stands in place of a page that can't be shown. */
export function FailureView({ texts, retry, exit }: Props) {
  const common = useCopy(FailureCopies)
  const copy = texts ?? common
  return (
    <FeedbackView
      title={copy.title}
      subtitle={copy.subtitle}
      primaryLabel={retry ? copy.retry : copy.exit}
      primaryAction={retry ?? exit}
      secondaryLabel={copy.exit}
      secondaryAction={retry && exit}
      onBack={exit}
    />
  )
}
