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

/** Settings that differ between Mexico and all other countries. */
export interface BillsMarket {
  readonly name: 'otherMarkets' | 'mexico'
  readonly api: RequestApi
  /** The translated texts of each page. */
  readonly copies: typeof genericCopies
  /** Maximum number of lines for the name of a biller on the data entry page. */
  readonly maxBillerLines: number | undefined
  /** Maximum number of lines for the name of a biller in a list. */
  readonly maxListedBillerLines: number | undefined
  /** Returns the name of a route in this market, for example "bill_payments_mx/data" in Mexico. */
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
