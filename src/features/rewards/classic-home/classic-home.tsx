import { LoadingPage } from '../../../screen-kit/loading-page'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { earnsCashback, settingsFor } from '../country-settings'
import { useResetAfterRedeem } from '../home/eligibility-gate'
import { useAccumulatedCashback } from '../home/use-accumulated-cashback'
import { otherMarkets } from '../market'
import { OffersErrorView } from '../offers-view'
import { accountStatus, balance } from '../requests'
import { BalanceHome } from './balance-home'
import { IntroductoryHome } from './introductory-home'

/** The cashback home page before its redesign. */
export function ClassicHome({ config }: { config: CashbackRemoteConfig }) {
  const settings = settingsFor(useCountry())
  const statusQuery = useBackendQuery(accountStatus(otherMarkets))
  const balanceQuery = useBackendQuery(balance(otherMarkets))
  useAccumulatedCashback() // starts this request at the same time, for the warning in the header
  useResetAfterRedeem([balance(otherMarkets)])

  if (!statusQuery.data || !balanceQuery.data) {
    if (statusQuery.isFetching || balanceQuery.isFetching) return <LoadingPage />
    return <OffersErrorView retry={() => Promise.all([statusQuery.refetch(), balanceQuery.refetch()])} />
  }
  if (!earnsCashback(settings, statusQuery.data)) return <IntroductoryHome />
  // Users with an unknown status can't redeem cashback.
  const allowedConfig = statusQuery.data.status === 'unknown' ? config.with({ redeemEnabled: false }) : config
  return <BalanceHome config={allowedConfig} balance={balanceQuery.data} />
}
