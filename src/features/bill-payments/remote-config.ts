import { useQuery } from '@tanstack/react-query'
import { withTimeout } from '../../host-bridge/call-host'
import { askHostOptional } from '../../host-bridge/host-messages'
import { boolean, number, record, string } from '../../records'
import { sharedQueryClient } from '../../screen-kit/query-client'
import { type BillsMarket, useMarket } from './market'

/** Configuration of bill payments, provided by the host. */
export class BillPaymentsRemoteConfig extends record('BillPaymentsRemoteConfig', {
  minValidAmount: number.from('min_valid_amount').default(100),
  maxValidAmount: number.from('max_valid_amount').default(200),
  isPayAgainEnabled: boolean.from('is_pay_again_enabled').default(false),
  isRechargesCategoryEnable: boolean.from('is_recharges_category_enable').default(false),
  isMyServicesV2FeatureEnable: boolean.from('is_my_services_v2_feature_enable').default(false),
  showGiftCardsNotification: boolean.from('show_gift_cards_notification').default(false),
  /** Opening hours for payments, such as "8-20". */
  timeRestriction: string.from('time_restriction').optional(),
  timeRestrictionText: string.from('time_restriction_text').optional(),
}) {}

/** Requests the configuration when a page opens. Pages use the cached one until the host replies. */
export function refetchRemoteConfig(market: BillsMarket['name']) {
  const query = remoteConfigQuery(market)
  void sharedQueryClient.invalidateQueries({ queryKey: query.queryKey })
  void sharedQueryClient.prefetchQuery(query)
  configAvailable = withTimeout(1000, sharedQueryClient.ensureQueryData(query)).catch(() => undefined)
}

/** Waits up to a second for the configuration, unless it is cached. Prevents layout shift after the page has opened. */
export const waitForRemoteConfig = () => configAvailable
let configAvailable: Promise<unknown> = Promise.resolve()

/** Loads the host's configuration. All pages share one request. */
export const useRemoteConfig = () => useQuery(remoteConfigQuery(useMarket().name), sharedQueryClient)

const remoteConfigQuery = (market: BillsMarket['name']) => ({
  queryKey: ['bill payments configuration', market],
  queryFn: async () =>
    (await askHostOptional('getRemoteConfiguration', BillPaymentsRemoteConfig)) ?? new BillPaymentsRemoteConfig(),
})
