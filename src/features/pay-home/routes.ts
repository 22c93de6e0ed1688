import type { Page, PageSession } from '../../screen-kit/navigation/page'
import { rendering } from '../../screen-kit/navigation/rendering'
import { defineRoutes, endVisit } from '../../screen-kit/navigation/route'
import { formStore } from '../../sdui/engine/form-store'
import { refetchWhenOutdated } from '../../sdui/engine/sdui-reload'
import { homeQueries, ownerOf } from './home-queries'
import { loadSnapshot } from './home-snapshot'
import { mexico, otherMarkets, type PayHomeMarket } from './market'
import './support-chat' // subscribes to the host's messages before the home page has loaded

const home = (market: PayHomeMarket) => ({
  screen: async () => {
    await rendering.codeLoaded // the home page is in the same chunk as the components
    return import('./pay-home')
  },
  copies: market.copies,
  flow: formStore,
  refetchOn: ['reloadSdui'],
  onOpen: refetchWhenOutdated,
  exit: endVisit(),
  snapshot: ({ queryClient }: Page, session: PageSession) => loadSnapshot(queryClient, market, ownerOf(session)),
  prefetch: ({ queryClient }: Page, _: unknown, session: Promise<PageSession>) => {
    const owner = session.then(ownerOf)
    owner.catch(() => undefined) // the page shows the error
    const { fresh, cached } = homeQueries(market, owner)
    const freshHome = queryClient.fetchQuery(fresh)
    const cachedHome = queryClient.fetchQuery(cached).then<unknown>(home => home ?? freshHome)
    // The page opens as soon as the fresh or the cached data has loaded, or both have failed.
    return Promise.any<unknown>([freshHome, cachedHome]).catch(() => undefined)
  },
})

export const routes = {
  ...defineRoutes('home', { main: home(otherMarkets) }),
  ...defineRoutes('home_mx', { main: home(mexico) }),
}
