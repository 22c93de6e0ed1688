import * as payHome from '../features/pay-home/routes'
import type { RouteModules } from '../screen-kit/navigation/navigator'
import type { Route } from '../screen-kit/navigation/route'
import * as placeholderPage from './route-placeholder-page'

const accountBasics = () => import('../features/account-basics/routes')

/**
 * Where the pages of each module are declared, by the first segment of their names. Each is loaded with its first page; the
 * pay home, which is nearly always the first, comes with the start.
 */
export const modules: RouteModules = {
  'account-basics': accountBasics,
  'account-basics-mx': accountBasics,
  cashflow: () => import('../features/cashflow/routes'),
  checkout: () => import('../features/checkout/routes'),
  home: async () => payHome,
  home_mx: async () => payHome,
  notifications: () => import('../features/notifications/routes'),
  pockets: () => import('../features/pockets/routes'),
}

/** What "/" and every unknown name show. */
export const placeholderRoute: Route = { screen: async () => placeholderPage }
