import { type ReactNode, useEffect, useMemo } from 'react'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import { PageLoader } from '../../design-system/loader/page-loader'
import type { Press } from '../../design-system/press/use-press'
import { wordsFor } from '../../host-bridge/request-errors'
import { closePage, type Exit } from '../navigation/exit'
import { useExit, usePage } from '../navigation/use-page'
import type { Attempts } from './attempts'
import type { FailedOrder } from './order'
import type { OrderState } from './use-order'
import { textForOrder } from './words-for-order'

interface OutcomeProps<T> {
  readonly of: OrderState<T>
  readonly loading?: ReactNode
  readonly failed: (failure: FailedOrder) => ReactNode
  readonly children: (result: T) => ReactNode
}

/** What came of an order: that it still runs, its result, what is known where nobody says how it ends, or how it failed. */
export function OrderOutcome<T>({ of: order, loading, failed, children }: OutcomeProps<T>) {
  if ('result' in order && order.result !== undefined) return children(order.result)
  if (order.state === 'refused' || order.state === 'unknown') return failed(order)
  return loading ?? <PageLoader />
}

export interface AttemptFailure {
  /** What the backend said; may be empty. */
  readonly message: string
  /** Nothing is left to try. */
  readonly final: boolean
}

interface AttemptProps {
  readonly failure: Pick<FailedOrder, 'state' | 'error' | 'mayRepeat'>
  /** Every way out of a failure but the retry begins to count anew. */
  readonly attempts: Pick<Attempts, 'count'>
  readonly texts: AttemptTexts
  /** Why it was refused. Where nobody knows whether it was, the user reads that instead. */
  readonly subtitle: (failure: AttemptFailure) => string
  /** Leads to where the next attempt is made. */
  readonly onRetry: Press
  /** Gives up on the whole thing. */
  readonly onLeave: Press
  /** The arrow, and the system's back. By default, the page closes. */
  readonly onBack?: Exit | 'as the page says'
  /** Runs once a page. */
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
    () => ({ message: wordsFor(error, ''), final: !mayRepeat || attempts.count >= mostAttempts }),
    [error, mayRepeat, attempts],
  )
  const reason = textForOrder({ state, error }, subtitle(failure))
  useEffect(() => page.once('attempt failed', () => onFailed?.(failure)))

  const countAnew = (go: Exit) => () => {
    attempts.count = 1
    return go(page)
  }
  const retry = () => {
    attempts.count++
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
