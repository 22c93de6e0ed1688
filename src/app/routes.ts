import { pocketsRoutes } from '../features/pockets/routes'
import type { ModuleRoutes, Route } from '../screen-kit/navigation/route'

/** Every page of the module. Of two routes that match a name alike, the first wins. */
export const routes: ModuleRoutes = [pocketsRoutes].flat()

/** What "/" and every unknown name show. */
export const placeholderRoute: Route = { screen: () => import('./route-placeholder-page') }
