import { ConfigurationGate, renewCashbackConfiguration } from '../cashback-configuration'
import { ClassicHome } from './classic-home'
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
              hasCards: config.templatesShareEnabled,
              showsFriends: config.referralsFriendsEnable,
              termsPath,
              reload: renewCashbackConfiguration,
            }}
          />
        ) : (
          <ClassicHome showsFriends={config.referralsFriendsEnable} termsPath={termsPath} />
        )
      }}
    </ConfigurationGate>
  )
}
