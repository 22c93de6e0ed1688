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

/** The cashback home where the host hasn't switched on the redesigned one. */
export function ClassicHome({ config }: { config: CashbackRemoteConfig }) {
  const profile = profileOf(useCountry())
  const status = useBackendQuery(accountStatus(generic))
  const available = useBackendQuery(balance(generic))
  const accumulated = useAccumulatedCashback()
  useResetAfterRedeem([balance(generic)])

  if (!status.data || !available.data) {
    if (status.isFetching || available.isFetching) return <LoadingPage />
    return <OffersErrorView retry={() => Promise.all([status.refetch(), available.refetch()])} />
  }
  if (!earnsCashback(profile, status.data)) return <IntroductoryHome />
  if (accumulated.isLoading) return <LoadingPage />
  // What a status of tomorrow allows isn't known.
  const allowed = status.data.status === 'unknown' ? config.with({ redeemEnable: false }) : config
  return <FullHome config={allowed} balance={available.data} />
}
