import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { PressHandler } from '../design-system/press/use-press'
import { PageErrorView } from './error-view'
import { LoadingPage } from './loading-page'

interface Props<T> {
  readonly query: Pick<UseQueryResult<T>, 'data' | 'isError' | 'isFetching' | 'refetch'>
  /** By default, `LoadingPage`. */
  readonly loading?: ReactNode
  /** By default, an error page with a retry button. Return null to show nothing. */
  readonly renderError?: (retry: PressHandler) => ReactNode
  readonly children: (data: T) => ReactNode
}

/** Renders the data of a query. While there is no data, renders a loading or error view. */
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
