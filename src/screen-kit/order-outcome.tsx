import { type ReactNode, useEffect, useMemo, useState } from 'react'
import type { StoreApi } from 'zustand'
import { FeedbackView } from '../design-system/feedback/feedback-view'
import { PageLoader } from '../design-system/loader/page-loader'
import type { Press } from '../design-system/press/use-press'
import { wordsFor } from '../host-bridge/request-errors'
import { closePage, type Exit } from './navigation/exit'
import { useExit, usePage } from './navigation/use-page'
import type { FailedOrder, OrderState } from './order'
import { wordsForOrder } from './words-for-order'

interface OutcomeProps<T> {
  readonly of: OrderState<T>
  readonly loading?: ReactNode
  readonly failed: (failure: FailedOrder) => ReactNode
  readonly children: (result: T) => ReactNode
}

/** What came of an order: that it still runs, its result, or how it failed. */
export function OrderOutcome<T>({ of: order, loading, failed, children }: OutcomeProps<T>) {
  if (order.state === 'done') return children(order.result)
  if (order.state === 'refused' || order.state === 'unknown') return failed(order)
  return loading ?? <PageLoader />
}

/** What a flow keeps so that its attempts are counted over the pages on which they are made. The first one is 1. */
export interface Attempts {
  readonly attempt: number
  /** Nobody knows what came of an earlier one. That a later one is refused doesn't tell. */
  readonly isInDoubt?: boolean
}

export interface AttemptFailure {
  /** What the backend said; may be empty. */
  readonly message: string
  /** Nothing is left to try. */
  readonly final: boolean
}

interface AttemptProps {
  readonly failure: Pick<FailedOrder, 'state' | 'error' | 'mayRepeat'>
  /** Where the attempts are counted. Every way out of a failure but the retry begins to count anew. */
  readonly attempts: Pick<StoreApi<Attempts>, 'getState' | 'setState'>
  readonly texts: AttemptTexts
  /** Why it was refused. Where nobody knows whether it was, the user reads that instead. */
  readonly subtitle: (failure: AttemptFailure) => string
  /** Leads to where the next attempt is made. */
  readonly onRetry: Press
  /** Gives up on the whole thing. */
  readonly onLeave: Press
  /** The arrow, and the system's back. By default, the page closes. */
  readonly onBack?: Exit | 'as the page says'
  /** Runs once a visit. */
  readonly onFailed?: (failure: AttemptFailure) => void
}

interface AttemptTexts {
  readonly retryTitle: string
  readonly retryMainButton: string
  readonly retrySecondaryButton: string
  readonly persistTitle: string
  readonly persistMainButton: string
}

/** Something that failed, and can be tried again where that does no harm, but no more than twice. */
export function FailedAttempt({
  failure: { state, error, mayRepeat },
  attempts,
  texts,
  subtitle,
  onRetry,
  onLeave,
  onBack = closePage,
  onFailed,
}: AttemptProps) {
  const { page, exit } = usePage()
  // As it was when the attempt failed: the count changes as soon as the user goes on.
  const failure = useMemo<AttemptFailure>(
    () => ({ message: wordsFor(error, ''), final: !mayRepeat || attempts.getState().attempt >= mostAttempts }),
    [error, mayRepeat, attempts],
  )
  const [isInDoubt] = useState(() => state === 'unknown' || attempts.getState().isInDoubt === true)
  const reason = isInDoubt ? wordsForOrder({ state: 'unknown', error }, '') : subtitle(failure)
  useEffect(() => page.once('attempt failed', () => onFailed?.(failure)))

  const countAnew = (go: Exit) => () => {
    attempts.setState({ attempt: 1, isInDoubt })
    return go(page)
  }
  const retry = () => {
    attempts.setState(({ attempt }) => ({ attempt: attempt + 1, isInDoubt }))
    return onRetry()
  }
  const leave = countAnew(onLeave)
  useExit(onBack === 'as the page says' ? undefined : countAnew(onBack))

  return failure.final ? (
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

const mostAttempts = 3
