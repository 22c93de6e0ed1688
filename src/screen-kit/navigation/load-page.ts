import type { ComponentType } from 'react'
import { loadGatedCopies } from '../../copies/gated-copies'
import { loadTranslations, type Translations } from '../../copies/host-translations'
import type { Country } from '../../host-bridge/country'
import type { HostUser } from '../../host-bridge/host-user'
import { logError } from '../../host-bridge/logger'
import { appSession, currentCountry, currentUser } from '../../host-bridge/session'
import type { Page } from './page'
import { reloadDocumentFor } from './reload-document'
import { rendering } from './rendering'

/** What a page takes, read once. */
export const getInput = (page: Page) => page.getOrCreate('input', () => page.route.input?.(page.options.params, page))

/** A page's code. A screen's file may bring what is shown until its texts are there; by default, that is a ring. */
export const screenQuery = (page: Page) => ({
  queryKey: ['screen'],
  staleTime: 'static' as const,
  queryFn: async () => {
    const load = async () => (await page.route.screen()) as ScreenFile
    try {
      await rendering.mayStart
      return await load().catch(error => {
        if (!rendering.codeLoaded) throw error
        return rendering.codeLoaded.then(load) // nobody could read of the failure yet
      })
    } catch (error) {
      await reloadDocumentFor(page, error)
      logError(`Page ${page.options.routeName}`, error)
      throw error
    }
  },
})
interface ScreenFile {
  readonly default: ComponentType<{ input: unknown }>
  readonly Loading?: ComponentType<{ onBack: () => void }>
}

/** What has to be there before a page's screen is shown: its code, its texts, and whom it is for. */
export const pageQuery = (page: Page) => ({
  queryKey: ['page'],
  staleTime: 'static' as const, // what reloads the page's data leaves its texts alone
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

/** Begins while the page is still to be drawn, and ends when it has what it shows first. What fails is told when it is drawn. */
export async function preloadPage(page: Page) {
  try {
    getInput(page)
    const { ahead } = await page.queryClient.fetchQuery(pageQuery(page))
    await ahead
  } catch {}
}

export interface PageSession {
  readonly user: HostUser | undefined
  readonly country: Country
  readonly texts: Translations
  /** Ends when the screen's own data is there. */
  readonly ahead?: Promise<unknown>
}

/**
 * A page whose texts the host translates asks for the user and the country first, each anew. Nothing that is asked for waits
 * for another's reply.
 */
async function loadSession(page: Page): Promise<PageSession> {
  const { route } = page
  // What a page takes is what its row reads: the table of all modules checks it.
  const input = getInput(page) as never
  const copies = await (typeof route.copies === 'function' ? route.copies(input) : route.copies)
  if (copies?.kind === 'host') {
    const replies = Promise.all([currentUser(), currentCountry(), loadTranslations(copies.tables, copies.copies)])
    const session = replies.then(([user, country, texts]) => ({ user, country, texts }))
    const ahead = route.prefetch?.(page, input, session)
    return { ...(await session), ahead }
  }
  if (copies) await loadGatedCopies(copies.copies, copies.remote)
  return { user: undefined, country: appSession.country, texts: new Map() }
}
