import type { RequestApi } from '../../host-bridge/host-request'
import { useEditionOf } from '../../screen-kit/navigation/use-page'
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

/**
 * What differs between Mexico's bill payments, gift cards, recharges and subscriptions and those of all other countries.
 * Screens read their texts with the generic copies: the page has loaded them for its own edition.
 */
export interface Edition {
  readonly name: 'generic' | 'mexican'
  readonly api: RequestApi
  /** The texts of each page. */
  readonly copies: typeof genericCopies
  /** After how many lines a biller's name is cut in the data entry. */
  readonly billerLines: number | undefined
  /** The same in a list. */
  readonly listedBillerLines: number | undefined
  /** A page's name in this edition: `route('bill_payments/data')`. */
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

export const generic: Edition = {
  name: 'generic',
  api: 'zeltoPay',
  copies: genericCopies,
  billerLines: 4,
  listedBillerLines: 2,
  route: name => name,
}

export const mexican: Edition = {
  name: 'mexican',
  api: 'billPaymentsMx',
  copies: mexicanCopies,
  billerLines: undefined,
  listedBillerLines: undefined,
  route: <Module extends string, Screen extends string>(name: `${Module}/${Screen}`) =>
    name.replace('/', '_mx/') as `${Module}_mx/${Screen}`, // a page's name has one slash
}

export const useEdition = () => useEditionOf({ generic, mexican })
