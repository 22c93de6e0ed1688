import { renewMexicanSwitches, useMexicanSwitches } from '../mexican-switches'
import { ReferralsHome } from './referrals-home'

export default function MexicanReferralsScreen() {
  const switches = useMexicanSwitches()
  return (
    <ReferralsHome
      switches={{
        enabled: switches.referralsEnabled,
        canEditCode: switches.editReferralCodeEnabled,
        hasCards: switches.templatesShareEnabled,
        showsFriends: switches.referralsFriendsEnabled,
        termsPath: switches.referralsTycPath.trim() ? switches.referralsTycPath : undefined,
        reload: renewMexicanSwitches,
      }}
    />
  )
}
