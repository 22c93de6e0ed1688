import type { UseQueryResult } from '@tanstack/react-query'
import { Component, type ReactNode } from 'react'
import {
  type ControlPositions,
  getControlPositions,
  loadInPlace,
  type RetryHandler,
  suppressTapsOnNewControls,
} from '../design-system/press/tap-tracker'
import { PageErrorView } from './error-view'
import { LoadingPage } from './loading-page'

interface Props<T> {
  readonly query: Pick<UseQueryResult<T>, 'data' | 'isError' | 'isFetching' | 'refetch'>
  /** Shown while the data loads. Default: `LoadingPage`. */
  readonly loading?: ReactNode
  /** Shown after an error. Any control can call `retry`. Default: an error page with a retry button. */
  readonly renderError?: (retry: RetryHandler) => ReactNode
  readonly children: (data: T) => ReactNode
}

/** Renders the data of a query, or a loading or error view while there is none. */
export function AsyncView<T>({ query, loading, renderError, children }: Props<T>) {
  const { data, isError, isFetching, refetch } = query
  const retry = () => loadInPlace(refetch)

  if (data !== undefined) {
    const content = children(data)
    return <ShiftGuard collapsed={!content}>{content}</ShiftGuard>
  }
  if (isError && !isFetching)
    return <ShiftGuard collapsed>{renderError ? renderError(retry) : <PageErrorView retry={retry} />}</ShiftGuard>
  return <ShiftGuard>{loading ?? <LoadingPage />}</ShiftGuard>
}

interface ShiftGuardProps {
  /** True if the section shows less than at first, for example because it has failed to load. */
  readonly collapsed?: boolean
  readonly children: ReactNode
}

/** When a section collapses, briefly ignores taps on the controls that have moved to the place of others. */
export class ShiftGuard extends Component<ShiftGuardProps> {
  override getSnapshotBeforeUpdate(previous: ShiftGuardProps) {
    return this.props.collapsed && !previous.collapsed ? getControlPositions() : null
  }

  override componentDidUpdate(_: unknown, __: unknown, previousControls: ControlPositions | null) {
    // If no control is left, the whole page was replaced, not a section.
    if (previousControls && Array.from(previousControls.keys()).some(control => control.isConnected))
      suppressTapsOnNewControls(previousControls)
  }

  override render() {
    return this.props.children
  }
}
