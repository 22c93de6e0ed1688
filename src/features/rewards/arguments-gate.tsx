import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { Press } from '../../design-system/press/use-press'
import { askHost } from '../../host-bridge/host-messages'
import type { InferOutput, Schema } from '../../records'
import { RewardsView } from './rewards-view'

interface Props<R extends Schema> {
  readonly schema: R
  /** By default, the host is asked anew. */
  readonly onRetry?: Press
  readonly children: (given: InferOutput<R>) => ReactNode
}

/** What the host hands over to a page that it has opened: `<ArgumentsGate of={RewardsBalanceMx}>{given => …}</ArgumentsGate>` */
export function ArgumentsGate<R extends Schema>({ schema: of, onRetry: retry, children }: Props<R>) {
  const given = useQuery({ queryKey: ['arguments'], queryFn: () => askHost('getArguments', of) })
  return (
    <RewardsView query={given} onRetry={retry}>
      {children}
    </RewardsView>
  )
}
