import { ConfigurationGate, refetchCashbackConfiguration } from '../cashback-configuration'
import { ClassicReferralsHome } from './classic-referrals-home'
import { ReferralsHome } from './referrals-home'

/** The referrals home for all countries except Mexico. The host decides whether users see the redesigned or the classic version. */
export default function CashbackReferralsScreen() {
  return (
    <ConfigurationGate>
      {config => {
        const termsPath = config.tycSection ? (config.tycPath ?? '') : undefined
        return config.useHomeRedesign ? (
          <ReferralsHome
            features={{
              enabled: config.referralsEnable,
              canEditCode: config.editReferralCodeEnabled,
              canShareCards: config.templatesShareEnabled,
              showsFriends: config.referralsFriendsEnable,
              termsPath,
              refetch: refetchCashbackConfiguration,
            }}
          />
        ) : (
          <ClassicReferralsHome showsFriends={config.referralsFriendsEnable} termsPath={termsPath} />
        )
      }}
    </ConfigurationGate>
  )
}
