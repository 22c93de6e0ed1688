import { userReturned } from '../../host-bridge/user-returned'
import { argument, defineRoutes, endVisit, optionalArgument } from '../../screen-kit/navigation/route'
import { billsChanged } from './bills-changed'
import {
  openAmountTexts,
  paymentSummaryTexts,
  productCopies,
  transactionConfirmationTexts,
} from './checkout/product-texts'
import { OpenAmountRouteArgs, PaymentSummaryArgs, TransactionConfirmationRouteArgs } from './checkout/records'
import {
  billDataCopies,
  billPaymentsHomeCopies,
  paymentHistoryCopies,
  prefixSelectorCopies,
  savedServicesCopies,
  servicesListCopies,
} from './copies'
import { PrefixSelectorArgs } from './data-entry/records'
import { giftCardDataCopies, giftCardsHomeCopies } from './gift-cards-copies'
import { type BillsMarket, mexico, otherMarkets } from './market'
import { phoneRechargeDataCopies, phoneRechargesHomeCopies } from './phone-recharges-copies'
import { BillDataRouteArgs, BillPaymentRecordModel, BillServiceModel, SavedBillModel } from './records'
import { refetchRemoteConfig, waitForRemoteConfig } from './remote-config'
import { ServiceSearchRouteArgs } from './services-list/route-args'
import { subscriptionsHomeCopies } from './subscriptions-copies'

const billPayments = ({ name, localize }: BillsMarket) => ({
  home: {
    screen: async () => {
      const [screen] = await Promise.all([import('./home/bill-payments-home-page'), waitForRemoteConfig()])
      return screen
    },
    copies: localize(billPaymentsHomeCopies),
    refetchOn: [billsChanged, userReturned],
    onOpen: () => refetchRemoteConfig(name),
    exit: endVisit(),
  },
  list_services: {
    input: argument(ServiceSearchRouteArgs),
    screen: () => import('./services-list/services-list-screen'),
    copies: localize(servicesListCopies),
  },
  history: {
    input: optionalArgument(SavedBillModel),
    screen: () => import('./payment-history/payment-history-screen'),
    copies: localize(paymentHistoryCopies),
    refetchOn: [billsChanged, userReturned],
  },
  save_services: {
    screen: () => import('./saved-services/saved-services-screen'),
    copies: localize(savedServicesCopies),
    refetchOn: [billsChanged, userReturned],
  },
  data: {
    input: argument(BillDataRouteArgs),
    screen: () => import('./data-entry/bill-data-entry-screen'),
    copies: localize(billDataCopies),
    refetchOn: [userReturned],
  },
  prefix_selector: {
    input: argument(PrefixSelectorArgs),
    screen: () => import('./data-entry/prefix-selector-screen'),
    copies: localize(prefixSelectorCopies),
  },

  // Bill payments, gift cards and phone top-ups share the following pages.
  open_amount: {
    input: argument(OpenAmountRouteArgs),
    screen: () => import('./checkout/open-amount-page'),
    copies: ({ summary }: OpenAmountRouteArgs) => localize(productCopies(openAmountTexts, summary.product)),
  },
  payment_summary: paymentSummaryRoute(localize),
  transaction_confirmation: {
    input: argument(TransactionConfirmationRouteArgs),
    screen: () => import('./checkout/transaction-confirmation-screen'),
    back: 'disabled' as const,
    copies: ({ product }: TransactionConfirmationRouteArgs) =>
      localize(productCopies(transactionConfirmationTexts, product)),
  },
})

const giftCards = ({ name, localize }: BillsMarket) => ({
  home: {
    screen: () => import('./gift-cards/gift-cards-home-screen'),
    copies: localize(giftCardsHomeCopies),
    onOpen: () => refetchRemoteConfig(name),
    exit: endVisit(),
  },
  data: {
    input: argument(BillServiceModel),
    screen: () => import('./gift-cards/gift-card-data-screen'),
    copies: localize(giftCardDataCopies),
  },
})

const phoneRecharges = ({ name, localize }: BillsMarket) => ({
  home: {
    screen: () => import('./phone-recharges/phone-recharges-home-screen'),
    copies: localize(phoneRechargesHomeCopies),
    onOpen: () => refetchRemoteConfig(name),
    exit: endVisit(),
  },
  data: {
    input: argument(BillPaymentRecordModel),
    screen: () => import('./phone-recharges/phone-recharge-data-screen'),
    copies: localize(phoneRechargeDataCopies),
  },
  payment_summary: paymentSummaryRoute(localize),
})

const subscriptions = ({ localize }: BillsMarket) => ({
  home: {
    screen: () => import('./subscriptions/subscriptions-home-screen'),
    copies: localize(subscriptionsHomeCopies),
    refetchOn: [userReturned],
    exit: endVisit(),
  },
})

const paymentSummaryRoute = (localize: BillsMarket['localize']) => ({
  input: argument(PaymentSummaryArgs),
  screen: () => import('./checkout/payment-summary-screen'),
  copies: ({ product }: PaymentSummaryArgs) => localize(productCopies(paymentSummaryTexts, product)),
})

export const routes = {
  ...defineRoutes('bill_payments', billPayments(otherMarkets)),
  ...defineRoutes('bill_payments_mx', billPayments(mexico)),
  ...defineRoutes('gift_cards', giftCards(otherMarkets)),
  ...defineRoutes('gift_cards_mx', giftCards(mexico)),
  ...defineRoutes('phone_recharges', phoneRecharges(otherMarkets)),
  ...defineRoutes('phone_recharges_mx', phoneRecharges(mexico)),
  ...defineRoutes('subscriptions', subscriptions(otherMarkets)),
  ...defineRoutes('subscriptions_mx', subscriptions(mexico)),
}
