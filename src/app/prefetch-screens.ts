import { delay } from '../host-bridge/call-host'
import { pageQuery } from '../screen-kit/navigation/load-page'
import { routesOf, topPage } from '../screen-kit/navigation/navigator'
import { modules, placeholderRoute } from './routes'

/** Downloads the code of all screens while the module is idle, so that pages open without a delay. */
export async function prefetchScreens() {
  for (const module of Object.values(modules)) {
    await waitUntilIdle()
    const routes = await routesOf(module).catch(waitAfterError)
    for (const { screen } of Object.values(routes ?? {})) {
      await waitUntilIdle()
      await screen().catch(waitAfterError)
    }
  }
}

/** After an error, the device is probably offline, so the next download waits. */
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
