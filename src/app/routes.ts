import * as payHome from '../features/pay-home/routes'
import type { RouteModules } from '../screen-kit/navigation/navigator'
import type { MismatchedRoutes, ParamListOf } from '../screen-kit/navigation/page-types'
import type { Route } from '../screen-kit/navigation/route'

const accountBasics = () => import('../features/account-basics/routes')
const personalLoans = () => import('../features/personal-loans/routes')
const billPayments = () => import('../features/bill-payments/routes')
const cardStatements = () => import('../features/card-statements/routes')
const rewards = () => import('../features/rewards/routes')

/**
 * The routes of each feature, by the first segment of the page name. All except those of the home page are lazy-loaded, because the home
 * page nearly always opens first.
 */
export const routeModules = {
  'account-basics': accountBasics,
  'account-basics-mx': accountBasics,
  bill_payments: billPayments,
  bill_payments_mx: billPayments,
  card_statement: cardStatements,
  card_statement_mx: cardStatements,
  cashback: rewards,
  card_basics: () => import('../features/card-basics/routes'),
  cashflow: () => import('../features/cashflow/routes'),
  checkout: () => import('../features/checkout/routes'),
  gift_cards: billPayments,
  gift_cards_mx: billPayments,
  home: payHome,
  home_mx: payHome,
  installments: () => import('../features/installments/routes'),
  notifications: () => import('../features/notifications/routes'),
  phone_recharges: billPayments,
  phone_recharges_mx: billPayments,
  personal_loans: personalLoans,
  personal_loans_mx: personalLoans,
  pockets: () => import('../features/pockets/routes'),
  rda: () => import('../features/card-delivery/routes'),
  rewards_mx: rewards,
  subscriptions: billPayments,
  subscriptions_mx: billPayments,
} satisfies RouteModules

declare module '../screen-kit/navigation/open-page' {
  interface PageParamList extends ParamListOf<typeof routeModules> {}
}

/** Fails to compile if a route doesn't provide the `input` that its screen expects. */
export const mismatchedRoutes: MismatchedRoutes<typeof routeModules>[] = []

/** Shown for "/" and for unknown page names. */
export const fallbackRoute: Route = { screen: () => import('./fallback-page') }
