import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { Press } from '../../design-system/press/use-press'
import { askHost } from '../../host-bridge/host-messages'
import type { Readable, ReadBy } from '../../records'
import { RewardsView } from './rewards-view'

interface Props<R extends Readable> {
  readonly of: R
  /** By default, the host is asked anew. */
  readonly retry?: Press
  readonly children: (given: ReadBy<R>) => ReactNode
}

/** What the host hands over to a page that it has opened: `<ArgumentsGate of={RewardsBalanceMx}>{given => …}</ArgumentsGate>` */
export function ArgumentsGate<R extends Readable>({ of, retry, children }: Props<R>) {
  const given = useQuery({ queryKey: ['arguments'], queryFn: () => askHost('getArguments', of) })
  return (
    <RewardsView of={given} retry={retry}>
      {children}
    </RewardsView>
  )
}
