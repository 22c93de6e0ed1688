import type { RequestApi } from '../../host-bridge/host-request'
import { useMarketOf } from '../../screen-kit/navigation/use-page'
import * as copies from './copies'
import {
  giftCardDataCopies,
  giftCardDataCopiesMx,
  giftCardsHomeCopies,
  giftCardsHomeCopiesMx,
} from './gift-cards-copies'
import {
  phoneRechargeDataCopies,
  phoneRechargeDataCopiesMx,
  phoneRechargesHomeCopies,
  phoneRechargesHomeCopiesMx,
} from './phone-recharges-copies'
import { subscriptionsHomeCopies, subscriptionsHomeCopiesMx } from './subscriptions-copies'

/** Mexico has its own backend service, routes and texts for bill payments. All other countries share one. */
export interface BillsMarket {
  readonly name: 'otherMarkets' | 'mexico'
  readonly api: RequestApi
  /** The texts that each page loads before it opens. Those for Mexico have the same names as the generic ones. */
  readonly copies: typeof genericCopies
  /** The maximum number of lines of a biller's name on the data entry page. Undefined means no limit. */
  readonly maxBillerLines: number | undefined
  /** The maximum number of lines of a biller's name in a list. Undefined means no limit. */
  readonly maxListedBillerLines: number | undefined
  /** Returns the name of a route in this market. In Mexico, `route('bill_payments/data')` returns "bill_payments_mx/data". */
  readonly route: <Module extends string, Screen extends string>(
    name: `${Module}/${Screen}`,
  ) => `${Module}/${Screen}` | `${Module}_mx/${Screen}`
}

const genericCopies = {
  home: copies.billPaymentsHomeCopies,
  servicesList: copies.servicesListCopies,
  savedServices: copies.savedServicesCopies,
  paymentHistory: copies.paymentHistoryCopies,
  data: copies.billDataCopies,
  prefixSelector: copies.prefixSelectorCopies,
  openAmount: copies.openAmountCopies,
  paymentSummary: copies.paymentSummaryCopies,
  transactionConfirmation: copies.transactionConfirmationCopies,
  giftCardsHome: giftCardsHomeCopies,
  giftCardData: giftCardDataCopies,
  phoneRechargesHome: phoneRechargesHomeCopies,
  phoneRechargeData: phoneRechargeDataCopies,
  subscriptionsHome: subscriptionsHomeCopies,
}

const mexicanCopies = {
  home: copies.billPaymentsHomeCopiesMx,
  servicesList: copies.servicesListCopiesMx,
  savedServices: copies.savedServicesCopiesMx,
  paymentHistory: copies.paymentHistoryCopiesMx,
  data: copies.billDataCopiesMx,
  prefixSelector: copies.prefixSelectorCopiesMx,
  openAmount: copies.openAmountCopiesMx,
  paymentSummary: copies.paymentSummaryCopiesMx,
  transactionConfirmation: copies.transactionConfirmationCopiesMx,
  giftCardsHome: giftCardsHomeCopiesMx,
  giftCardData: giftCardDataCopiesMx,
  phoneRechargesHome: phoneRechargesHomeCopiesMx,
  phoneRechargeData: phoneRechargeDataCopiesMx,
  subscriptionsHome: subscriptionsHomeCopiesMx,
}

export const otherMarkets: BillsMarket = {
  name: 'otherMarkets',
  api: 'zeltoPay',
  copies: genericCopies,
  maxBillerLines: 4,
  maxListedBillerLines: 2,
  route: name => name,
}

export const mexico: BillsMarket = {
  name: 'mexico',
  api: 'billPaymentsMx',
  copies: mexicanCopies,
  maxBillerLines: undefined,
  maxListedBillerLines: undefined,
  route: <Module extends string, Screen extends string>(name: `${Module}/${Screen}`) =>
    name.replace('/', '_mx/') as `${Module}_mx/${Screen}`, // route names contain exactly one slash
}

export const useMarket = () => useMarketOf({ otherMarkets, mexico })
