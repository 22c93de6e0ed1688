import { ConfigurationLoader, refetchCashbackConfiguration } from '../cashback-configuration'
import { ClassicReferralsHome } from './classic-referrals-home'
import { ReferralsHome } from './referrals-home'

/** The referrals page, for all countries except Mexico. */
export default function CashbackReferralsScreen() {
  return (
    <ConfigurationLoader>
      {config => {
        const termsPath = config.termsEnabled ? (config.termsPath ?? '') : undefined
        return config.homeRedesignEnabled ? (
          <ReferralsHome
            features={{
              enabled: config.referralsEnabled,
              canEditCode: config.editReferralCodeEnabled,
              canShareCards: config.templatesShareEnabled,
              showsFriends: config.referralsFriendsEnabled,
              termsPath,
              refetch: refetchCashbackConfiguration,
            }}
          />
        ) : (
          <ClassicReferralsHome showsFriends={config.referralsFriendsEnabled} termsPath={termsPath} />
        )
      }}
    </ConfigurationLoader>
  )
}
