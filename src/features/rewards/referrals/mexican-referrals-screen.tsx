import { refetchMexicanFeatureFlags, useMexicanFeatureFlags } from '../mexican-feature-flags'
import { ReferralsHome } from './referrals-home'

export default function MexicanReferralsScreen() {
  const switches = useMexicanFeatureFlags()
  return (
    <ReferralsHome
      switches={{
        enabled: switches.referralsEnabled,
        canEditCode: switches.editReferralCodeEnabled,
        canShareCards: switches.templatesShareEnabled,
        showsFriends: switches.referralsFriendsEnabled,
        termsPath: switches.referralsTycPath.trim() ? switches.referralsTycPath : undefined,
        refetch: refetchMexicanFeatureFlags,
      }}
    />
  )
}
