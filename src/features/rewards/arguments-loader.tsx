import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { askHost } from '../../host-bridge/host-messages'
import type { InferOutput, Schema } from '../../records'
import { RewardsView } from './rewards-view'

interface Props<R extends Schema> {
  readonly schema: R
  /** Default: requests the arguments again. */
  readonly onRetry?: RetryHandler
  readonly children: (args: InferOutput<R>) => ReactNode
}

/**
 * Requests the arguments of this page from the host, and renders the children with them:
 *
 *     <ArgumentsLoader schema={RewardsBalanceMx}>{args => <Content args={args} />}</ArgumentsLoader>
 */
export function ArgumentsLoader<R extends Schema>({ schema, onRetry, children }: Props<R>) {
  const query = useQuery({ queryKey: ['arguments'], queryFn: () => askHost('getArguments', schema) })
  return (
    <RewardsView query={query} onRetry={onRetry}>
      {children}
    </RewardsView>
  )
}
