import { useQuery } from '@tanstack/react-query'
import { logError } from '../../host-bridge/logger'
import { treatmentConfig } from '../../host-bridge/treatments'
import { boolean, parseJson, record, string } from '../../records'
import { sharedQueryClient } from '../../screen-kit/query-client'

export class RewardsFeatureFlags extends record('RewardsFeatureFlags', {
  redeemEnabled: boolean.from('home_redeem_feature_enabled').default(false),
  redeemVisible: boolean.from('home_redeem_action_visible').default(false),
  accumulatedCashbackEnabled: boolean.from('home_accumulated_cashback_enabled').default(false),
  benefitsCarouselEnabled: boolean.from('home_benefits_carousel_enabled').default(false),
  referralsEnabled: boolean.from('referrals_enabled').default(false),
  editReferralCodeEnabled: boolean.from('referrals_edit_code_enabled').default(false),
  templatesShareEnabled: boolean.from('referrals_templates_share_enabled').default(false),
  referralsFriendsEnabled: boolean.from('referrals_friends_enabled').default(false),
  referralsTermsPath: string.from('referrals_tyc_path').default(''),
  movementDetailDeeplink: string.from('movement_detail_action_deeplink').default(''),
  copiesVersion: string.from('copies_version').default('1.0.0'),
}) {}

const allDisabled = new RewardsFeatureFlags({})

const featureFlagsQuery = {
  queryKey: ['Mexican feature flags'],
  queryFn: async () => {
    try {
      return parseJson(RewardsFeatureFlags, await treatmentConfig('pay_rewards_mx_feature_config'))
    } catch (error) {
      logError('Error retrieving Rewards MX split configuration', error)
      throw error
    }
  },
}

/** Returns the cached feature flags, or loads them. If loading fails, all features are disabled. */
export const loadMexicanFeatureFlags = (): Promise<RewardsFeatureFlags> =>
  sharedQueryClient.fetchQuery(featureFlagsQuery).catch(() => allDisabled)

export const refetchMexicanFeatureFlags = () => sharedQueryClient.fetchQuery({ ...featureFlagsQuery, staleTime: 0 })

/** Returns the feature flags without a request, because they are loaded before any screen renders. */
export const useMexicanFeatureFlags = () =>
  useQuery({ ...featureFlagsQuery, enabled: false }, sharedQueryClient).data ?? allDisabled
