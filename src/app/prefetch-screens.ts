import { delay } from '../host-bridge/call-host'
import { pageQuery } from '../screen-kit/navigation/load-page'
import { routesOf, topPage } from '../screen-kit/navigation/navigator'
import { modules, placeholderRoute } from './routes'

/** Fetches all screens, one at a time while nothing else goes on, so that each opens at once. What fails is fetched when it is opened. */
export async function prefetchScreens() {
  for (const module of Object.values(modules)) {
    await rest()
    const routes = await routesOf(module).catch(waitForConnection)
    for (const { screen } of Object.values(routes ?? {})) {
      await rest()
      await screen().catch(waitForConnection)
    }
  }
}

const waitForConnection = () => delay(5000)

async function rest() {
  while (isLoading()) await delay(1000)
  await new Promise(resolve => requestIdleCallback(resolve))
}

/** Until the host has opened a page, and that page has what it shows. */
function isLoading() {
  const page = topPage()
  if (!page || page.route === placeholderRoute || page.queryClient.isFetching() > 0) return true
  return page.queryClient.getQueryData(pageQuery(page).queryKey) === undefined
}
