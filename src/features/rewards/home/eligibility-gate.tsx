import { usePrefetchQuery } from '@tanstack/react-query'
import { type ReactNode, useEffect } from 'react'
import type { BackendRequest } from '../../../host-bridge/backend-request'
import { onHostMessage } from '../../../host-bridge/host-messages'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { backendQuery, retryFailedQueries, useBackendQuery } from '../../../screen-kit/use-backend-query'
import { useMarket } from '../market'
import type { CashbackAccountStatus } from '../records'
import { accountStatus, balance } from '../requests'
import { RewardsErrorView } from '../rewards-error-view'
import { RewardsView } from '../rewards-view'

interface Props {
  readonly isEligible: (status: CashbackAccountStatus) => boolean
  /** Returns ineligible users to the host, instead of showing them an error view. */
  readonly exitIfIneligible?: boolean
  /** Additional queries to refetch after the user has redeemed cashback in the host. */
  readonly requestsToReset?: readonly BackendRequest<unknown>[]
  readonly children: (status: CashbackAccountStatus) => ReactNode
}

/** Renders the children if the user can earn cashback, and otherwise an error view. */
export function EligibilityGate({ isEligible, exitIfIneligible = false, requestsToReset = [], children }: Props) {
  const { page } = usePage()
  const market = useMarket()
  const account = accountStatus(market)
  // Starts both requests at the same time.
  usePrefetchQuery(backendQuery(account))
  usePrefetchQuery(backendQuery(balance(market)))
  const status = useBackendQuery(account)
  const ineligibleSince = status.data && !isEligible(status.data) ? status.dataUpdatedAt : undefined

  useResetAfterRedeem([balance(market), ...requestsToReset, account])
  useEffect(() => {
    if (ineligibleSince && exitIfIneligible)
      page.runOnce(`ineligible ${ineligibleSince}`, () => void page.untilVisible().then(() => page.exit()))
  })

  const retry = () => Promise.all([page.queryClient.resetQueries(backendQuery(account)), retryFailedQueries(page)])
  if (ineligibleSince) return <RewardsErrorView retry={retry} />
  return (
    <RewardsView query={status} onRetry={retry}>
      {children}
    </RewardsView>
  )
}

/** Resets the queries after the host has redeemed cashback. */
export function useResetAfterRedeem(requests: readonly BackendRequest<unknown>[]) {
  const { page } = usePage()
  useEffect(() =>
    page.runOnce('reset after redeem', () => {
      const reset = () => {
        for (const request of requests) void page.queryClient.resetQueries(backendQuery(request))
        void page.queryClient.invalidateQueries({ queryKey: ['movements'] })
      }
      page.onClose(onHostMessage(({ messageId }) => messageId === 'cashbackReloadHome' && reset()))
    }),
  )
}
