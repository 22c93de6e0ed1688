import { useEffect, useState } from 'react'
import { useCopy } from '../../copies/use-copy'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import type { PressHandler } from '../../design-system/press/use-press'
import type { FailedMutation } from '../../screen-kit/mutations/mutation'
import { MutationFailureView } from '../../screen-kit/mutations/mutation-failure-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { PocketsCommonErrorCopies } from './copies'

interface Props {
  readonly failure: Pick<FailedMutation, 'state' | 'error'>
  /** The number of attempts so far. Each retry increases it, and leaving the page resets it. */
  readonly attempts: { count: number }
  /** Says why the backend has rejected the request. */
  readonly rejectedMessage: (failure: AttemptFailure) => string
  readonly retry: RetryHandler | undefined
  /** Called by the exit button. */
  readonly exit: PressHandler
  /** Called by the back button. By default, it closes the page. */
  readonly onBack?: PressHandler
  /** Called after the first failure on this page, for example to send an analytics event. */
  readonly onFailed?: (failure: AttemptFailure) => void
}

export interface AttemptFailure {
  readonly error: unknown
  /** True if there is no retry button. */
  readonly isFinal: boolean
}

/** Shown after a failure on the pages of a pocket. After three attempts, there is no retry button. */
export function PocketFailureView({ attempts, rejectedMessage, retry, exit, onBack, onFailed, ...props }: Props) {
  const { page } = usePage()
  const copy = useCopy(PocketsCommonErrorCopies)
  // Not read again, so that the view doesn't change when the pressed retry button increases it.
  const [attemptCount] = useState(attempts.count)
  const isFinal = !retry || attemptCount >= maxAttempts
  const failure = { error: props.failure.error, isFinal }
  useEffect(() => page.runOnce('attempt failed', () => onFailed?.(failure)))

  const resetCountAnd = (leave: PressHandler) => () => {
    attempts.count = 1
    return leave()
  }
  const countAnd = (retry: RetryHandler) => () => {
    attempts.count++
    return retry()
  }

  return (
    <MutationFailureView
      {...props}
      texts={{
        errorTitle: isFinal ? copy.persistTitle : copy.retryTitle,
        errorRetry: copy.retryMainButton,
        errorExit: isFinal ? copy.persistMainButton : copy.retrySecondaryButton,
      }}
      rejectedMessage={rejectedMessage(failure)}
      retry={isFinal ? undefined : countAnd(retry)}
      exit={resetCountAnd(exit)}
      onBack={resetCountAnd(onBack ?? (() => page.close()))}
    />
  )
}

const maxAttempts = 3
