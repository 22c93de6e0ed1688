import { CancelledError, useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { askHostOptional } from '../../host-bridge/host-messages'
import { flag, integer, record, text } from '../../records'
import { appQueries } from '../../screen-kit/queries'
import { RewardsView } from './rewards-view'

/** What the host switches on in the countries outside Mexico. */
export class CashbackRemoteConfig extends record('CashbackRemoteConfig', {
  tycSection: flag.from('cashback_tyc_section').or(false),
  tycPath: text.from('cashback_tyc_path').optional(),
  referralsEnable: flag.from('cashback_referrals_enable').or(false),
  lowerLimit: integer.from('cashback_lower_limit').or(0),
  upperLimit: integer.from('cashback_upper_limit').or(0),
  lowerLimitProgress: integer.from('cashback_lower_limit_progress').or(95),
  limitConditionsPath: text.from('cashback_limit_conditions_path').optional(),
  redeemEnable: flag.from('cashback_redeem_enable').or(true),
  referralsFriendsEnable: flag.from('is_referrals_friends_enable').or(true),
  acumEnable: flag.from('cashback_acum_enable').or(false),
  useHomeRedesign: flag.from('cashback_use_home_redesign').or(false),
  benefitsCarouselEnabled: flag.from('rewards_home_benefits_carousel_enabled').or(false),
  editReferralCodeEnabled: flag.from('cashback_edit_referral_code_enabled').or(false),
  templatesShareEnabled: flag.from('cashback_templates_share_enabled').or(false),
  redeemVisible: flag.from('cashback_redeem_visible').or(false),
  promotionsCarouselEnabled: flag.from('rewards_promotions_carousel_enabled').or(false),
  missionsCarouselEnabled: flag.from('rewards_missions_carousel_enabled').or(false),
  automaticRedeem: flag.from('automatic_redeem').or(false),
}) {}

const configuration = {
  queryKey: ['cashback configuration'],
  queryFn: async () =>
    (await askHostOptional('getConfiguration', CashbackRemoteConfig)) ?? new CashbackRemoteConfig({}),
  retryOnMount: true,
}

/** Asked for with each of the homes: the pages that follow them have it at hand. */
export const loadCashbackConfiguration = (): Promise<CashbackRemoteConfig> =>
  appQueries.fetchQuery(configuration).catch(error => {
    // Another home was opened meanwhile, and asks anew.
    if (error instanceof CancelledError) return loadCashbackConfiguration()
    throw error
  })
/** Asks again while a page shows what the last answer allows. */
export const renewCashbackConfiguration = () => appQueries.fetchQuery({ ...configuration, staleTime: 0 })
export const forgetCashbackConfiguration = () => appQueries.removeQueries({ queryKey: configuration.queryKey })

/** Every cashback page waits for the configuration; without it, there is a retry and a way out. */
export function ConfigurationGate({ children }: { children: (config: CashbackRemoteConfig) => ReactNode }) {
  const config = useQuery(configuration, appQueries)
  return <RewardsView of={config}>{children}</RewardsView>
}
