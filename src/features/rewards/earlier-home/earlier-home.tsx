import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackend } from '../../../screen-kit/use-backend'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { earnsCashback, profileOf } from '../country-profile'
import { generic } from '../edition'
import { useRenewal } from '../home/home-gate'
import { accountStatus, balance } from '../requests'
import { RewardsView } from '../rewards-view'
import { FullHome } from './full-home'
import { IntroductoryHome } from './introductory-home'

/** The cashback home where the host hasn't switched on the redesigned one. */
export function EarlierHome({ config }: { config: CashbackRemoteConfig }) {
  const profile = profileOf(useCountry())
  const status = useBackend(accountStatus(generic))
  const available = useBackend(balance(generic))
  useRenewal([balance(generic)])

  return (
    <RewardsView of={status}>
      {status => (
        <RewardsView of={available}>
          {balance =>
            earnsCashback(profile, status) ? (
              <FullHome
                // What a status of tomorrow allows isn't known.
                config={status.status === 'unknown' ? config.with({ redeemEnable: false }) : config}
                balance={balance}
              />
            ) : (
              <IntroductoryHome />
            )
          }
        </RewardsView>
      )}
    </RewardsView>
  )
}
