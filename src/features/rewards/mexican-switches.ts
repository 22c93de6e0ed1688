import { useQuery } from '@tanstack/react-query'
import { logError } from '../../host-bridge/logger'
import { treatmentConfig } from '../../host-bridge/treatments'
import { flag, readJson, record, text } from '../../records'
import { appQueries } from '../../screen-kit/queries'

/** What the host switches on in Mexico. */
export class RewardsFeatureFlags extends record('RewardsFeatureFlags', {
  redeemEnabled: flag.from('home_redeem_feature_enabled').or(false),
  redeemVisible: flag.from('home_redeem_action_visible').or(false),
  accumulatedCashbackEnabled: flag.from('home_accumulated_cashback_enabled').or(false),
  benefitsCarouselEnabled: flag.from('home_benefits_carousel_enabled').or(false),
  referralsEnabled: flag.from('referrals_enabled').or(false),
  editReferralCodeEnabled: flag.from('referrals_edit_code_enabled').or(false),
  templatesShareEnabled: flag.from('referrals_templates_share_enabled').or(false),
  referralsFriendsEnabled: flag.from('referrals_friends_enabled').or(false),
  referralsTycPath: text.from('referrals_tyc_path').or(''),
  movementDetailDeeplink: text.from('movement_detail_action_deeplink').or(''),
  copiesVersion: text.from('copies_version').or('1.0.0'),
}) {}

const allOff = new RewardsFeatureFlags({})

const switches = {
  queryKey: ['Mexican rewards switches'],
  queryFn: async () => {
    try {
      return readJson(RewardsFeatureFlags, await treatmentConfig('pay_rewards_mx_feature_config'))
    } catch (error) {
      logError('Error retrieving Rewards MX split configuration', error)
      throw error
    }
  },
}

/** Asked for once. Without an answer everything is off, until the next page asks again. */
export const loadMexicanSwitches = (): Promise<RewardsFeatureFlags> =>
  appQueries.fetchQuery(switches).catch(() => allOff)

/** Asks again while a page shows what the last answer allows. */
export const renewMexicanSwitches = () => appQueries.fetchQuery({ ...switches, staleTime: 0 })

/** They are there before any Mexican page shows its screen. */
export const useMexicanSwitches = () => useQuery({ ...switches, enabled: false }, appQueries).data ?? allOff
