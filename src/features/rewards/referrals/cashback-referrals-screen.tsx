import { ConfigurationGate, refetchCashbackConfiguration } from '../cashback-configuration'
import { ClassicReferralsHome } from './classic-referrals-home'
import { ReferralsHome } from './referrals-home'

/** The referrals outside Mexico, in their two designs. */
export default function CashbackReferralsScreen() {
  return (
    <ConfigurationGate>
      {config => {
        const termsPath = config.tycSection ? (config.tycPath ?? '') : undefined
        return config.useHomeRedesign ? (
          <ReferralsHome
            switches={{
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
