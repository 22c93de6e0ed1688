import { LoadingPage } from '../../../screen-kit/loading-page'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { earnsCashback, profileOf } from '../country-profile'
import { generic } from '../edition'
import { useResetAfterRedeem } from '../home/home-gate'
import { useAccumulatedCashback } from '../home/use-accumulated-cashback'
import { OffersErrorView } from '../offers-view'
import { accountStatus, balance } from '../requests'
import { FullHome } from './full-home'
import { IntroductoryHome } from './introductory-home'

/** The cashback home if the feature flag of the redesigned home is off. */
export function ClassicHome({ config }: { config: CashbackRemoteConfig }) {
  const profile = profileOf(useCountry())
  const statusQuery = useBackendQuery(accountStatus(generic))
  const balanceQuery = useBackendQuery(balance(generic))
  const accumulated = useAccumulatedCashback()
  useResetAfterRedeem([balance(generic)])

  if (!statusQuery.data || !balanceQuery.data) {
    if (statusQuery.isFetching || balanceQuery.isFetching) return <LoadingPage />
    return <OffersErrorView retry={() => Promise.all([statusQuery.refetch(), balanceQuery.refetch()])} />
  }
  if (!earnsCashback(profile, statusQuery.data)) return <IntroductoryHome />
  if (accumulated.isLoading) return <LoadingPage />
  // A status that this version doesn't know may forbid redeeming.
  const allowedConfig = statusQuery.data.status === 'unknown' ? config.with({ redeemEnable: false }) : config
  return <FullHome config={allowedConfig} balance={balanceQuery.data} />
}
