import { useQuery } from '@tanstack/react-query'
import { withTimeout } from '../../host-bridge/call-host'
import { askHostOptional } from '../../host-bridge/host-messages'
import { flag, real, record, text } from '../../records'
import { appQueries } from '../../screen-kit/queries'
import { type Edition, useEdition } from './edition'

/** How the host has configured bill payments. */
export class BillPaymentsRemoteConfig extends record('BillPaymentsRemoteConfig', {
  minValidAmount: real.from('min_valid_amount').or(100),
  maxValidAmount: real.from('max_valid_amount').or(200),
  isPayAgainEnabled: flag.from('is_pay_again_enabled').or(false),
  isRechargesCategoryEnable: flag.from('is_recharges_category_enable').or(false),
  isMyServicesV2FeatureEnable: flag.from('is_my_services_v2_feature_enable').or(false),
  showGiftCardsNotification: flag.from('show_gift_cards_notification').or(false),
  /** "8-20": from when to when bills can be paid. */
  timeRestriction: text.from('time_restriction').optional(),
  timeRestrictionText: text.from('time_restriction_text').optional(),
}) {}

const key = ['bill payments configuration']

/** With each home that is opened: the last configuration holds until the host has given the one of today. */
export function renewRemoteConfig() {
  appQueries.removeQueries({ queryKey: key, predicate: ({ state }) => state.status === 'error' })
  void appQueries.invalidateQueries({ queryKey: key })
}

/** Asked for once with each home of an edition, however many pages read it. */
export const useRemoteConfig = () => useQuery(remoteConfigQuery(useEdition().name), appQueries)

/** For a page whose layout depends on the configuration. Resolves after a second at the latest, also without a configuration. */
export const waitForRemoteConfig = (edition: Edition['name']) =>
  withTimeout(1000, appQueries.fetchQuery(remoteConfigQuery(edition))).catch(() => undefined)

const remoteConfigQuery = (edition: Edition['name']) => ({
  queryKey: [...key, edition],
  queryFn: async () =>
    (await askHostOptional('getRemoteConfiguration', BillPaymentsRemoteConfig)) ?? new BillPaymentsRemoteConfig(),
})
