import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { Press } from '../design-system/press/use-press'
import { PageErrorView } from './error-view'
import { LoadingPage } from './loading-page'

interface Props<T> {
  readonly query: Pick<UseQueryResult<T>, 'data' | 'isError' | 'isFetching' | 'refetch'>
  /** By default, a page with nothing but the way back. */
  readonly loading?: ReactNode
  /** By default, the view that says so with a retry and a way out. What may be missing gives null. */
  readonly renderError?: (retry: Press) => ReactNode
  readonly children: (data: T) => ReactNode
}

/** Shows what is loaded; until then that it loads, or that it failed. */
export function AsyncView<T>({
  query: { data, isError, isFetching, refetch },
  loading,
  renderError,
  children,
}: Props<T>) {
  const retry = () => refetch()

  if (data !== undefined) return children(data)
  if (isError && !isFetching) return renderError ? renderError(retry) : <PageErrorView retry={retry} />
  return loading ?? <LoadingPage />
}
