import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { Press } from '../design-system/press/use-press'
import { PageFailure } from './failure-view'
import { LoadingPage } from './loading-page'

interface Props<T> {
  readonly of: Pick<UseQueryResult<T>, 'data' | 'isError' | 'isFetching' | 'refetch'>
  /** By default, a page with nothing but the way back. */
  readonly loading?: ReactNode
  /** By default, the view that says so with a retry and a way out. What may be missing gives null. */
  readonly failed?: (retry: Press) => ReactNode
  readonly children: (data: T) => ReactNode
}

/** Shows what is loaded; until then that it loads, or that it failed. */
export function AsyncView<T>({ of: { data, isError, isFetching, refetch }, loading, failed, children }: Props<T>) {
  const retry = () => refetch()

  if (data !== undefined) return children(data)
  if (isError && !isFetching) return failed ? failed(retry) : <PageFailure retry={retry} />
  return loading ?? <LoadingPage />
}
