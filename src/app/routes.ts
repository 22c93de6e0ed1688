import type { RouteModules } from '../screen-kit/navigation/navigator'
import type { Route } from '../screen-kit/navigation/route'

const accountBasics = () => import('../features/account-basics/routes')
const payHome = () => import('../features/pay-home/routes')

/** Where the pages of each module are declared, by the first segment of their names. */
export const modules: RouteModules = {
  'account-basics': accountBasics,
  'account-basics-mx': accountBasics,
  cashflow: () => import('../features/cashflow/routes'),
  checkout: () => import('../features/checkout/routes'),
  home: payHome,
  home_mx: payHome,
  notifications: () => import('../features/notifications/routes'),
  pockets: () => import('../features/pockets/routes'),
}

/** What "/" and every unknown name show. */
export const placeholderRoute: Route = { screen: () => import('./route-placeholder-page') }
