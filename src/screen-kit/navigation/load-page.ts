import type { ComponentType } from 'react'
import { loadGatedCopies } from '../../copies/gated-copies'
import { type Texts, translate } from '../../copies/host-translations'
import type { Country } from '../../host-bridge/country'
import type { HostUser } from '../../host-bridge/host-user'
import { logError } from '../../host-bridge/logger'
import { appSession, currentCountry, currentUser } from '../../host-bridge/session'
import { drawing } from './drawing'
import { loadAnewFor } from './load-anew'
import type { Page } from './page'

/** What a page takes, read once. */
export const inputOf = (page: Page) => page.keep('input', () => page.route.input?.(page.options.given, page))

/** A page's code. A screen's file may bring what is shown until its texts are there; by default, that is a ring. */
export const screenQuery = (page: Page) => ({
  queryKey: ['screen'],
  staleTime: 'static' as const,
  queryFn: async () => {
    const load = async () => (await page.route.screen()) as ScreenFile
    try {
      await drawing.isDue
      return await load().catch(error => {
        if (!drawing.isPossible) throw error
        return drawing.isPossible.then(load) // nobody could read of the failure yet
      })
    } catch (error) {
      await loadAnewFor(page, error)
      logError(`Page ${page.options.row}`, error)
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
    const { route, options, queries } = page
    const screen = queries.fetchQuery(screenQuery(page))
    page.session = loadSession(page)
    try {
      const [{ default: Screen }, session] = await Promise.all([screen, page.session])
      return { Screen, ...session }
    } catch (error) {
      logError(`Page ${options.row}`, error)
      route.onFailure?.(page)
      throw error
    }
  },
})

/** Begins while the page is still to be drawn, and ends when it has what it shows first. What fails is told when it is drawn. */
export async function beginLoading(page: Page) {
  try {
    inputOf(page)
    const { ahead } = await page.queries.fetchQuery(pageQuery(page))
    await ahead
  } catch {}
}

export interface PageSession {
  readonly user: HostUser | undefined
  readonly country: Country
  readonly texts: Texts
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
  const input = inputOf(page) as never
  const copies = await (typeof route.copies === 'function' ? route.copies(input) : route.copies)
  if (copies?.kind === 'host') {
    const replies = Promise.all([currentUser(), currentCountry(), translate(copies.tables, copies.copies)])
    const session = replies.then(([user, country, texts]) => ({ user, country, texts }))
    const ahead = route.fetchAhead?.(page, input, session)
    return { ...(await session), ahead }
  }
  if (copies) await loadGatedCopies(copies.copies, copies.remote)
  return { user: undefined, country: appSession.country, texts: new Map() }
}
