import { useEffect, useMemo } from 'react'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import type { PressHandler } from '../../design-system/press/use-press'
import type { Exit } from '../navigation/page'
import { useBackHandler, usePage } from '../navigation/use-page'
import { customFailureMessage } from './failure-message'
import type { IdempotencyKeys } from './idempotency-keys'
import type { FailedMutation } from './mutation'

interface Props {
  readonly failure: Pick<FailedMutation, 'state' | 'error' | 'canRetry'>
  /** The number of attempts so far. Each retry increases it. */
  readonly attempts: Pick<IdempotencyKeys, 'attemptCount'>
  readonly texts: Texts
  /** Returns the text for a rejected mutation. */
  readonly subtitle: (failure: AttemptFailure) => string
  readonly onRetry: PressHandler
  /** Called by the exit button. */
  readonly onLeave: PressHandler
  /** Called by the back button. By default, it closes the page. 'unchanged' keeps the current handler. */
  readonly onBack?: Exit | 'unchanged'
  /** Called after the first failure on this page, for example to send an analytics event. */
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
  readonly error: unknown
  /** True if there is no retry button. */
  readonly isFinal: boolean
}

/** Shows why a mutation has failed. There is no retry button after three attempts, or if a retry could cause a double payment. */
export function RetryView({
  failure: { state, error, canRetry },
  attempts,
  texts,
  subtitle,
  onRetry,
  onLeave,
  onBack = page => page.close(),
  onFailed,
}: Props) {
  const { page } = usePage()
  // Memoized, so that the view doesn't change when a pressed button updates `attempts.attemptCount`.
  const failure = useMemo<AttemptFailure>(
    () => ({ error, isFinal: !canRetry || attempts.attemptCount >= maxAttempts }),
    [error, canRetry, attempts],
  )
  const reason = customFailureMessage({ state, error }, subtitle(failure))
  useEffect(() => page.runOnce('attempt failed', () => onFailed?.(failure)))

  const resetCountAnd = (go: Exit) => () => {
    attempts.attemptCount = 1
    return go(page)
  }
  const retry = () => {
    attempts.attemptCount++
    return onRetry()
  }
  const leave = resetCountAnd(onLeave)
  useBackHandler(onBack === 'unchanged' ? undefined : resetCountAnd(onBack))

  return failure.isFinal ? (
    <FeedbackView
      final
      title={texts.persistTitle}
      subtitle={reason}
      onBack={() => page.goBack()}
      primaryLabel={texts.persistMainButton}
      primaryAction={leave}
    />
  ) : (
    <FeedbackView
      title={texts.retryTitle}
      subtitle={reason}
      onBack={() => page.goBack()}
      primaryLabel={texts.retryMainButton}
      primaryAction={retry}
      secondaryLabel={texts.retrySecondaryButton}
      secondaryAction={leave}
    />
  )
}

const maxAttempts = 3
