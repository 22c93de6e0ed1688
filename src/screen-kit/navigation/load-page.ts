import type { ComponentType } from 'react'
import { loadTranslations } from '../../copies/host-translations'
import { loadOwnCopies } from '../../copies/own-copies'
import { logError } from '../../host-bridge/logger'
import { appSession, currentCountry, currentUser } from '../../host-bridge/session'
import type { Page, PageSession } from './page'
import { reloadOnChunkError } from './reload-document'
import { rendering } from './rendering'

/** Returns the input of a page, parsed from its parameters. */
export const getInput = (page: Page) => page.getOrCreate('input', () => page.route.input?.(page.options.params, page))

/** Imports the screen component of a page, and its `Loading` component if the file exports one. */
export const screenQuery = (page: Page) => ({
  queryKey: ['screen'],
  staleTime: 'static' as const,
  queryFn: async () => {
    const load = async () => (await page.route.screen()) as ScreenFile
    try {
      await rendering.mayStart
      return await load().catch(error => {
        if (!rendering.codeLoaded) throw error
        return rendering.codeLoaded.then(load) // no error view can be rendered yet, so try again later
      })
    } catch (error) {
      await reloadOnChunkError(page, error)
      logError(`Page ${page.options.routeName}`, error)
      throw error
    }
  },
})
interface ScreenFile {
  readonly default: ComponentType<{ input: unknown }>
  readonly Loading?: ComponentType<{ onBack: () => void }>
}

/** Loads everything that a page needs before its screen can be rendered: the code, the texts, the user and the country. */
export const pageQuery = (page: Page) => ({
  queryKey: ['page'],
  staleTime: 'static' as const, // isn't refetched when the page's data is invalidated
  queryFn: async () => {
    const { route, options, queryClient } = page
    const screen = queryClient.fetchQuery(screenQuery(page))
    page.session = loadSession(page)
    try {
      const [{ default: Screen }, session] = await Promise.all([screen, page.session])
      return { Screen, ...session }
    } catch (error) {
      logError(`Page ${options.routeName}`, error)
      route.onLoadError?.(page)
      throw error
    }
  },
})

/** Loads a page and its data before it is rendered. Never rejects, because the page itself shows errors. */
export async function preloadPage(page: Page) {
  try {
    getInput(page)
    const { prefetched } = await page.queryClient.fetchQuery(pageQuery(page))
    await prefetched
  } catch {}
}

/** Loads the texts of a page. Pages whose texts the host translates also need the user and the country. */
async function loadSession(page: Page): Promise<PageSession> {
  const { route } = page
  const input = getInput(page) as never // `mismatchedRoutes` checks the types of all routes
  const copies = await (typeof route.copies === 'function' ? route.copies(input) : route.copies)
  if (copies?.kind === 'host') {
    const replies = Promise.all([currentUser(), currentCountry(), loadTranslations(copies.tables, copies.copies)])
    const session = replies.then(([user, country, texts]) => ({ user, country, texts }))
    const prefetched = route.prefetch?.(page, input, session)
    return { ...(await session), prefetched }
  }
  if (copies) await loadOwnCopies(copies.copies, copies.remote)
  return { user: undefined, country: appSession.country, texts: new Map() }
}
