import { refetchMexicanFeatureFlags, useMexicanFeatureFlags } from '../mexican-feature-flags'
import { ReferralsHome } from './referrals-home'

export default function MexicanReferralsScreen() {
  const flags = useMexicanFeatureFlags()
  return (
    <ReferralsHome
      features={{
        enabled: flags.referralsEnabled,
        canEditCode: flags.editReferralCodeEnabled,
        canShareCards: flags.templatesShareEnabled,
        showsFriends: flags.referralsFriendsEnabled,
        termsPath: flags.referralsTermsPath.trim() ? flags.referralsTermsPath : undefined,
        refetch: refetchMexicanFeatureFlags,
      }}
    />
  )
}
