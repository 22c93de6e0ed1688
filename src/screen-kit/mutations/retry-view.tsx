import { useEffect, useMemo } from 'react'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import type { Press } from '../../design-system/press/use-press'
import { errorMessage } from '../../host-bridge/request-errors'
import { closePage, type Exit } from '../navigation/exit'
import { useExitHandler, usePage } from '../navigation/use-page'
import type { Attempts } from './attempts'
import { customFailureMessage } from './failure-message'
import type { FailedMutation } from './mutation'

interface Props {
  readonly failure: Pick<FailedMutation, 'state' | 'error' | 'canRetry'>
  /** Counts the attempts. Starts again at 1 when the user leaves the view without a retry. */
  readonly attempts: Pick<Attempts, 'count'>
  readonly texts: Texts
  /** The reason of a rejection. For an `unknown` result, a standard text is shown instead. */
  readonly subtitle: (failure: AttemptFailure) => string
  /** Opens the page that starts the next attempt. */
  readonly onRetry: Press
  /** Leaves the flow. */
  readonly onLeave: Press
  /** For the back button of the toolbar and of the system. By default, the page closes. */
  readonly onBack?: Exit | 'default'
  /** Called once per page. */
  readonly onFailed?: (failure: AttemptFailure) => void
}

interface Texts {
  readonly retryTitle: string
  readonly retryMainButton: string
  readonly retrySecondaryButton: string
  readonly persistTitle: string
  readonly persistMainButton: string
}

export interface AttemptFailure {
  /** The backend's message, or an empty string. */
  readonly message: string
  /** No retry is offered. */
  readonly isFinal: boolean
}

/** An error view that offers a retry if it is safe, up to three attempts in total. */
export function RetryView({
  failure: { state, error, canRetry },
  attempts,
  texts,
  subtitle,
  onRetry,
  onLeave,
  onBack = closePage,
  onFailed,
}: Props) {
  const { page, exit } = usePage()
  // Memoized, because the count changes before the view has disappeared.
  const failure = useMemo<AttemptFailure>(
    () => ({ message: errorMessage(error, ''), isFinal: !canRetry || attempts.count >= maxAttempts }),
    [error, canRetry, attempts],
  )
  const reason = customFailureMessage({ state, error }, subtitle(failure))
  useEffect(() => page.runOnce('attempt failed', () => onFailed?.(failure)))

  const resetCountAnd = (go: Exit) => () => {
    attempts.count = 1
    return go(page)
  }
  const retry = () => {
    attempts.count++
    return onRetry()
  }
  const leave = resetCountAnd(onLeave)
  useExitHandler(onBack === 'default' ? undefined : resetCountAnd(onBack))

  return failure.isFinal ? (
    <FeedbackView
      success
      title={texts.persistTitle}
      subtitle={reason}
      onBack={() => exit()}
      primaryLabel={texts.persistMainButton}
      primaryAction={leave}
    />
  ) : (
    <FeedbackView
      title={texts.retryTitle}
      subtitle={reason}
      onBack={() => exit()}
      primaryLabel={texts.retryMainButton}
      primaryAction={retry}
      secondaryLabel={texts.retrySecondaryButton}
      secondaryAction={leave}
    />
  )
}

const maxAttempts = 3
