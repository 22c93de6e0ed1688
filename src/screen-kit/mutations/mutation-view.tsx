import type { ReactNode } from 'react'
import { PageLoader } from '../../design-system/loader/page-loader'
import type { FailedMutation } from './mutation'
import type { MutationState } from './use-page-mutation'

interface Props<T> {
  readonly mutation: MutationState<T>
  readonly loading?: ReactNode
  readonly failed: (failure: FailedMutation) => ReactNode
  /**
   * Also renders the data that was set with `setPendingData`, while the result is unknown. `isAccepted` is false if the backend may not have
   * received the request.
   */
  readonly children: (data: T, isAccepted: boolean) => ReactNode
}

/** Shows a loader while a mutation runs, then its data or an error. */
export function MutationView<T>({ mutation, loading, failed, children }: Props<T>) {
  if (mutation.state === 'succeeded') return children(mutation.data, true)
  if (mutation.state === 'unknown' && mutation.data !== undefined) return children(mutation.data, mutation.isAccepted)
  if (mutation.state === 'rejected' || mutation.state === 'unknown') return failed(mutation)
  return loading ?? <PageLoader />
}
