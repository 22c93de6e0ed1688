import { useQuery } from '@tanstack/react-query'
import { withTimeout } from '../../host-bridge/call-host'
import { askHostOptional } from '../../host-bridge/host-messages'
import { boolean, number, record, string } from '../../records'
import { sharedQueryClient } from '../../screen-kit/query-client'
import { type Edition, useEdition } from './edition'

/** The host app's configuration of bill payments. */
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

const key = ['bill payments configuration']

/** Called whenever a home page opens. The previous configuration is used until the host app has replied. */
export function refetchRemoteConfig() {
  sharedQueryClient.removeQueries({ queryKey: key, predicate: ({ state }) => state.status === 'error' })
  void sharedQueryClient.invalidateQueries({ queryKey: key })
}

/** The host app's configuration. All pages of an edition share one request. */
export const useRemoteConfig = () => useQuery(remoteConfigQuery(useEdition().name), sharedQueryClient)

/** Resolves when the configuration has loaded, but after one second at the latest. For pages whose layout depends on it. */
export const waitForRemoteConfig = (edition: Edition['name']) =>
  withTimeout(1000, sharedQueryClient.fetchQuery(remoteConfigQuery(edition))).catch(() => undefined)

const remoteConfigQuery = (edition: Edition['name']) => ({
  queryKey: [...key, edition],
  queryFn: async () =>
    (await askHostOptional('getRemoteConfiguration', BillPaymentsRemoteConfig)) ?? new BillPaymentsRemoteConfig(),
})
