import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { PressHandler } from '../design-system/press/use-press'
import { PageErrorView } from './error-view'
import { LoadingPage } from './loading-page'

interface Props<T> {
  readonly query: Pick<UseQueryResult<T>, 'data' | 'isError' | 'isFetching' | 'refetch'>
  /** Shown while the data loads. Default: `LoadingPage`. */
  readonly loading?: ReactNode
  /** Shown after an error. Default: an error page with a retry button. */
  readonly renderError?: (retry: PressHandler) => ReactNode
  readonly children: (data: T) => ReactNode
}

/** Renders the data of a query, or a loading or error view while there is none. */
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
