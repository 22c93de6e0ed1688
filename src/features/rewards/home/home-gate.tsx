import { usePrefetchQuery } from '@tanstack/react-query'
import { type ReactNode, useEffect } from 'react'
import type { BackendRequest } from '../../../host-bridge/backend-request'
import { onHostMessage } from '../../../host-bridge/host-messages'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { backendQuery, retryFailedQueries, useBackendQuery } from '../../../screen-kit/use-backend-query'
import { useEdition } from '../edition'
import type { CashbackAccountStatus } from '../records'
import { accountStatus, balance } from '../requests'
import { RewardsErrorView } from '../rewards-error-view'
import { RewardsView } from '../rewards-view'

interface Props {
  readonly isEligible: (status: CashbackAccountStatus) => boolean
  /** Who isn't accepted is led back to the host. */
  readonly exitIfIneligible?: boolean
  /** What is asked for anew with the account and the balance, once something has changed. */
  readonly requestsToReset?: readonly BackendRequest<unknown>[]
  readonly children: (status: CashbackAccountStatus) => ReactNode
}

/** The rewards home is only for those whose card earns cashback. */
export function HomeGate({
  isEligible: accepts,
  exitIfIneligible: leaves = false,
  requestsToReset: renewed = [],
  children,
}: Props) {
  const { page, exit } = usePage()
  const edition = useEdition()
  const account = accountStatus(edition)
  // Both at once, and the account first.
  usePrefetchQuery(backendQuery(account))
  usePrefetchQuery(backendQuery(balance(edition)))
  const status = useBackendQuery(account)
  const refusedAt = status.data && !accepts(status.data) ? status.dataUpdatedAt : undefined

  useResetAfterRedeem([balance(edition), ...renewed, account])
  useEffect(() => {
    if (refusedAt && leaves)
      page.runOnce(`refused ${refusedAt}`, () => void page.untilVisible().then(() => exit('error')))
  })

  const retry = () => Promise.all([page.queryClient.resetQueries(backendQuery(account)), retryFailedQueries(page)])
  if (refusedAt) return <RewardsErrorView retry={retry} />
  return (
    <RewardsView query={status} onRetry={retry}>
      {children}
    </RewardsView>
  )
}

/**
 * Once the host has redeemed something, old amounts give way at once, since it is gone from them. After the module's own orders, the
 * page's row renews all in place.
 */
export function useResetAfterRedeem(requests: readonly BackendRequest<unknown>[]) {
  const { page } = usePage()
  useEffect(() =>
    page.runOnce('renewal', () => {
      const renew = () => {
        for (const request of requests) void page.queryClient.resetQueries(backendQuery(request))
        void page.queryClient.invalidateQueries({ queryKey: ['movements'] })
      }
      page.onClose(onHostMessage(({ messageId }) => messageId === 'cashbackReloadHome' && renew()))
    }),
  )
}
