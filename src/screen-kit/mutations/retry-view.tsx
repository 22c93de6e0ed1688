import { useEffect, useMemo } from 'react'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import type { PressHandler } from '../../design-system/press/use-press'
import { errorMessage } from '../../host-bridge/request-errors'
import { closePage, type Exit } from '../navigation/exit'
import { useExitHandler, usePage } from '../navigation/use-page'
import type { Attempts } from './attempts'
import { customFailureMessage } from './failure-message'
import type { FailedMutation } from './mutation'

interface Props {
  readonly failure: Pick<FailedMutation, 'state' | 'error' | 'canRetry'>
  /** The number of attempts. Reset to 1 when the user leaves the view without a retry. */
  readonly attempts: Pick<Attempts, 'count'>
  readonly texts: Texts
  /** Returns the reason for a rejection. If the result is `unknown`, a standard text is shown instead. */
  readonly subtitle: (failure: AttemptFailure) => string
  /** Starts the next attempt, or returns to the page on which the user can start it. */
  readonly onRetry: PressHandler
  /** Leaves the flow. */
  readonly onLeave: PressHandler
  /** Handles the back buttons of the toolbar and the system. By default, the page closes. */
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
  /** True if the view offers no retry. */
  readonly isFinal: boolean
}

/** Shows why a mutation failed. Offers a retry if it can't cause a double payment, up to three attempts in total. */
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
  // Memoized, because pressing a button changes the count while the view is still visible.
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
