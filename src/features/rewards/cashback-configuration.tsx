import { CancelledError, useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { askHostOptional } from '../../host-bridge/host-messages'
import { boolean, integer, record, string } from '../../records'
import { sharedQueryClient } from '../../screen-kit/query-client'
import { RewardsView } from './rewards-view'

/** Feature flags and limits from the host, for all countries except Mexico. */
export class CashbackRemoteConfig extends record('CashbackRemoteConfig', {
  termsEnabled: boolean.from('cashback_tyc_section').default(false),
  termsPath: string.from('cashback_tyc_path').optional(),
  referralsEnabled: boolean.from('cashback_referrals_enable').default(false),
  lowerLimit: integer.from('cashback_lower_limit').default(0),
  upperLimit: integer.from('cashback_upper_limit').default(0),
  lowerLimitProgress: integer.from('cashback_lower_limit_progress').default(95),
  limitConditionsPath: string.from('cashback_limit_conditions_path').optional(),
  redeemEnabled: boolean.from('cashback_redeem_enable').default(true),
  referralsFriendsEnabled: boolean.from('is_referrals_friends_enable').default(true),
  accumulatedCashbackEnabled: boolean.from('cashback_acum_enable').default(false),
  homeRedesignEnabled: boolean.from('cashback_use_home_redesign').default(false),
  benefitsCarouselEnabled: boolean.from('rewards_home_benefits_carousel_enabled').default(false),
  editReferralCodeEnabled: boolean.from('cashback_edit_referral_code_enabled').default(false),
  templatesShareEnabled: boolean.from('cashback_templates_share_enabled').default(false),
  redeemVisible: boolean.from('cashback_redeem_visible').default(false),
  promotionsCarouselEnabled: boolean.from('rewards_promotions_carousel_enabled').default(false),
  missionsCarouselEnabled: boolean.from('rewards_missions_carousel_enabled').default(false),
  automaticRedeemEnabled: boolean.from('automatic_redeem').default(false),
}) {}

const configurationQuery = {
  queryKey: ['cashback configuration'],
  queryFn: async () =>
    (await askHostOptional('getConfiguration', CashbackRemoteConfig)) ?? new CashbackRemoteConfig({}),
  retryOnMount: true,
}

/** Returns the cached configuration, or loads it. */
export const loadCashbackConfiguration = (): Promise<CashbackRemoteConfig> =>
  sharedQueryClient.fetchQuery(configurationQuery).catch(error => {
    // Another page has cleared the cache, which canceled this request, so load it again.
    if (error instanceof CancelledError) return loadCashbackConfiguration()
    throw error
  })

export const refetchCashbackConfiguration = () => sharedQueryClient.fetchQuery({ ...configurationQuery, staleTime: 0 })
export const clearCashbackConfiguration = () =>
  sharedQueryClient.removeQueries({ queryKey: configurationQuery.queryKey })

export function ConfigurationLoader({ children }: { children: (config: CashbackRemoteConfig) => ReactNode }) {
  const config = useQuery(configurationQuery, sharedQueryClient)
  return <RewardsView query={config}>{children}</RewardsView>
}
