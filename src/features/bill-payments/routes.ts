import { leaveModule, noWayBack } from '../../screen-kit/navigation/exit'
import { argument, moduleRoutes, optionalArgument } from '../../screen-kit/navigation/route'
import { OpenAmountRouteArgs, PaymentSummaryArgs, TransactionConfirmationRouteArgs } from './checkout/records'
import { PrefixSelectorArgs } from './data-entry/records'
import { type Edition, generic, mexican } from './edition'
import { BillDataRouteArgs, SavedBillModel } from './records'
import { ServiceSearchRouteArgs } from './services-list/route-args'

const billPayments = ({ copies }: Edition) => ({
  home: {
    screen: () => import('./home/home-screen'),
    copies: copies.home,
    exit: leaveModule(),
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
  },
  save_services: {
    screen: () => import('./saved-services/saved-services-screen'),
    copies: copies.savedServices,
  },
  data: {
    input: argument(BillDataRouteArgs),
    screen: () => import('./data-entry/bill-data-entry-screen'),
    copies: copies.data,
  },
  prefix_selector: {
    input: argument(PrefixSelectorArgs),
    screen: () => import('./data-entry/prefix-selector-screen'),
    copies: copies.prefixSelector,
  },

  // The way to a payment, for every product.
  open_amount: {
    input: argument(OpenAmountRouteArgs),
    screen: () => import('./checkout/open-amount-page'),
    copies: ({ summary }: OpenAmountRouteArgs) => copies.openAmount[summary.product],
  },
  payment_summary: paymentSummary(copies),
  transaction_confirmation: {
    input: argument(TransactionConfirmationRouteArgs),
    screen: () => import('./checkout/transaction-confirmation-screen'),
    exit: noWayBack,
    copies: ({ product }: TransactionConfirmationRouteArgs) => copies.transactionConfirmation[product],
  },
})

const phoneRecharges = ({ copies }: Edition) => ({
  payment_summary: paymentSummary(copies),
})

/** Known under two names. */
const paymentSummary = (copies: Edition['copies']) => ({
  input: argument(PaymentSummaryArgs),
  screen: () => import('./checkout/payment-summary-screen'),
  copies: ({ product }: PaymentSummaryArgs) => copies.paymentSummary[product],
})

export const routes = {
  ...moduleRoutes('bill_payments', billPayments(generic)),
  ...moduleRoutes('bill_payments_mx', billPayments(mexican)),
  ...moduleRoutes('phone_recharges', phoneRecharges(generic)),
  ...moduleRoutes('phone_recharges_mx', phoneRecharges(mexican)),
}
