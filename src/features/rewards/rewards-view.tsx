import type { ComponentProps } from 'react'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { AsyncView } from '../../screen-kit/async-view'
import { RewardsErrorView } from './rewards-error-view'

interface Props<T> extends Omit<ComponentProps<typeof AsyncView<T>>, 'renderError'> {
  /** Default: refetches the query. */
  readonly onRetry?: RetryHandler
}

/** An `AsyncView` with the error texts of the rewards pages. */
export const RewardsView = <T,>({ onRetry, ...props }: Props<T>) => (
  <AsyncView {...props} renderError={refetch => <RewardsErrorView retry={onRetry ?? refetch} />} />
)
