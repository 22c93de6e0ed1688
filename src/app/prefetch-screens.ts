import { delay } from '../host-bridge/call-host'
import { pageQuery } from '../screen-kit/navigation/load-page'
import { routesOf, topPage } from '../screen-kit/navigation/navigator'
import { fallbackRoute, routeModules } from './routes'

/** Preloads the code of all screens while the module is idle, so that pages open without a delay. */
export async function prefetchScreens() {
  for (const routeModule of Object.values(routeModules)) {
    await waitUntilIdle()
    const routes = await routesOf(routeModule).catch(waitAfterError)
    for (const { screen } of Object.values(routes ?? {})) {
      await waitUntilIdle()
      await screen().catch(waitAfterError)
    }
  }
}

/** Delays the next download, because the device is probably offline. */
const waitAfterError = () => delay(5000)

async function waitUntilIdle() {
  while (isLoading()) await delay(1000)
  await new Promise(resolve => requestIdleCallback(resolve))
}

/** True while the current page is loading, or if no page is open yet. */
function isLoading() {
  const page = topPage()
  if (!page || page.route === fallbackRoute || page.queryClient.isFetching() > 0) return true
  return page.queryClient.getQueryData(pageQuery(page).queryKey) === undefined
}
