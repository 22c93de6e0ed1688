import { userReturned } from '../../host-bridge/user-returned'
import { argument, defineRoutes, endVisit, optionalArgument } from '../../screen-kit/navigation/route'
import { billsChanged } from './bills-changed'
import { OpenAmountRouteArgs, PaymentSummaryArgs, TransactionConfirmationRouteArgs } from './checkout/records'
import { PrefixSelectorArgs } from './data-entry/records'
import { type BillsMarket, mexico, otherMarkets } from './market'
import { BillDataRouteArgs, BillPaymentRecordModel, BillServiceModel, SavedBillModel } from './records'
import { refetchRemoteConfig, waitForRemoteConfig } from './remote-config'
import { ServiceSearchRouteArgs } from './services-list/route-args'

const billPayments = ({ name, copies }: BillsMarket) => ({
  home: {
    screen: async () => {
      const [screen] = await Promise.all([import('./home/bill-payments-home-page'), waitForRemoteConfig()])
      return screen
    },
    copies: copies.home,
    refetchOn: [billsChanged, userReturned],
    onOpen: () => refetchRemoteConfig(name),
    exit: endVisit(),
  },
  list_services: {
    input: argument(ServiceSearchRouteArgs),
    screen: () => import('./services-list/services-list-screen'),
    copies: copies.servicesList,
  },
  history: {
    input: optionalArgument(SavedBillModel),
    screen: () => import('./payment-history/payment-history-screen'),
    copies: copies.paymentHistory,
    refetchOn: [billsChanged, userReturned],
  },
  save_services: {
    screen: () => import('./saved-services/saved-services-screen'),
    copies: copies.savedServices,
    refetchOn: [billsChanged, userReturned],
  },
  data: {
    input: argument(BillDataRouteArgs),
    screen: () => import('./data-entry/bill-data-entry-screen'),
    copies: copies.data,
    refetchOn: [userReturned],
  },
  prefix_selector: {
    input: argument(PrefixSelectorArgs),
    screen: () => import('./data-entry/prefix-selector-screen'),
    copies: copies.prefixSelector,
  },

  // Bill payments, gift cards and phone top-ups share the following pages.
  open_amount: {
    input: argument(OpenAmountRouteArgs),
    screen: () => import('./checkout/open-amount-page'),
    copies: ({ summary }: OpenAmountRouteArgs) => copies.openAmount[summary.product],
  },
  payment_summary: paymentSummaryRoute(copies),
  transaction_confirmation: {
    input: argument(TransactionConfirmationRouteArgs),
    screen: () => import('./checkout/transaction-confirmation-screen'),
    back: 'disabled' as const,
    copies: ({ product }: TransactionConfirmationRouteArgs) => copies.transactionConfirmation[product],
  },
})

const giftCards = ({ name, copies }: BillsMarket) => ({
  home: {
    screen: () => import('./gift-cards/gift-cards-home-screen'),
    copies: copies.giftCardsHome,
    onOpen: () => refetchRemoteConfig(name),
    exit: endVisit(),
  },
  data: {
    input: argument(BillServiceModel),
    screen: () => import('./gift-cards/gift-card-data-screen'),
    copies: copies.giftCardData,
  },
})

const phoneRecharges = ({ name, copies }: BillsMarket) => ({
  home: {
    screen: () => import('./phone-recharges/phone-recharges-home-screen'),
    copies: copies.phoneRechargesHome,
    onOpen: () => refetchRemoteConfig(name),
    exit: endVisit(),
  },
  data: {
    input: argument(BillPaymentRecordModel),
    screen: () => import('./phone-recharges/phone-recharge-data-screen'),
    copies: copies.phoneRechargeData,
  },
  payment_summary: paymentSummaryRoute(copies),
})

const subscriptions = ({ copies }: BillsMarket) => ({
  home: {
    screen: () => import('./subscriptions/subscriptions-home-screen'),
    copies: copies.subscriptionsHome,
    refetchOn: [userReturned],
    exit: endVisit(),
  },
})

const paymentSummaryRoute = (copies: BillsMarket['copies']) => ({
  input: argument(PaymentSummaryArgs),
  screen: () => import('./checkout/payment-summary-screen'),
  copies: ({ product }: PaymentSummaryArgs) => copies.paymentSummary[product],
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
