import { delay } from '../host-bridge/call-host'
import { pageQuery } from '../screen-kit/navigation/load-page'
import { routesOf, topPage } from '../screen-kit/navigation/navigator'
import { placeholderRoute, routeModules } from './routes'

/** Downloads the code of all screens while the module is idle, so that pages open without a delay. */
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

/** True until the host has opened a page and its data has loaded. */
function isLoading() {
  const page = topPage()
  if (!page || page.route === placeholderRoute || page.queryClient.isFetching() > 0) return true
  return page.queryClient.getQueryData(pageQuery(page).queryKey) === undefined
}
