import { type ReactNode, useEffect, useMemo } from 'react'
import type { StoreApi } from 'zustand'
import { useCopy } from '../../copies/use-copy'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import { PageLoader } from '../../design-system/loader/page-loader'
import type { Press } from '../../design-system/press/use-press'
import { closePage, type Exit } from '../../screen-kit/navigation/exit'
import { useExit, usePage } from '../../screen-kit/navigation/use-page'
import { PocketsCommonErrorCopies } from './copies'

/** What a flow keeps so that its attempts are counted over the pages on which they are made. The first one is 1. */
export interface Attempts {
  readonly attempt: number
}

/** Nobody knows how an accepted request ended. It must not be sent again, so nothing is left to try. */
export class NoAnswerError extends Error {
  override readonly name = 'NoAnswerError'
  override readonly message = ''
}

export interface AttemptFailure {
  /** What the backend said; may be empty. */
  readonly message: string
  /** Nothing is left to try. */
  readonly final: boolean
}

interface Props<T> extends FailureProps {
  /** The mutation or query that makes the attempt. */
  readonly of: { readonly data: T | undefined; readonly error: Error | null }
  readonly loading?: ReactNode
  readonly children: (data: T) => ReactNode
}

interface FailureProps {
  /** Where the attempts are counted. Every way out of a failure but the retry begins to count anew. */
  readonly attempts: Pick<StoreApi<Attempts>, 'getState' | 'setState'>
  readonly subtitle: (failure: AttemptFailure) => string
  /** Leads to where the next attempt is made. */
  readonly onRetry: Press
  /** Gives up on the whole thing. */
  readonly onLeave: () => void
  /** The arrow, and the system's back. By default, the page closes. */
  readonly onBack?: Exit | 'as the page says'
  /** Runs once a visit. */
  readonly onFailed?: (failure: AttemptFailure) => void
}

/** What came of an attempt: that it still runs, its result, or a failure that can be tried again, but no more than twice. */
export function AttemptOutcome<T>({ of: { data, error }, loading, children, ...failure }: Props<T>) {
  if (data !== undefined) return children(data)
  if (error) return <FailedAttempt {...failure} error={error} />
  return loading ?? <PageLoader />
}

function FailedAttempt({
  error,
  attempts,
  subtitle,
  onRetry,
  onLeave,
  onBack = closePage,
  onFailed,
}: FailureProps & { error: Error }) {
  const copy = useCopy(PocketsCommonErrorCopies)
  const { page, exit } = usePage()
  // As it was when the attempt failed: the count changes as soon as the user goes on.
  const failure = useMemo<AttemptFailure>(() => {
    const isLast = attempts.getState().attempt >= mostAttempts
    return { message: error.message, final: isLast || error instanceof NoAnswerError }
  }, [error, attempts])
  useEffect(() => page.once('attempt failed', () => onFailed?.(failure)))

  const countAnew = (go: Exit) => () => {
    attempts.setState({ attempt: 1 })
    return go()
  }
  const retry = () => {
    attempts.setState(({ attempt }) => ({ attempt: attempt + 1 }))
    return onRetry()
  }
  const leave = countAnew(onLeave)
  useExit(onBack === 'as the page says' ? undefined : countAnew(onBack))

  return failure.final ? (
    <FeedbackView
      success
      title={copy.persistTitle}
      subtitle={subtitle(failure)}
      onBack={() => exit()}
      primaryLabel={copy.persistMainButton}
      primaryAction={leave}
    />
  ) : (
    <FeedbackView
      title={copy.retryTitle}
      subtitle={subtitle(failure)}
      onBack={() => exit()}
      primaryLabel={copy.retryMainButton}
      primaryAction={retry}
      secondaryLabel={copy.retrySecondaryButton}
      secondaryAction={leave}
    />
  )
}

const mostAttempts = 3
