import type { QueryClient } from '@tanstack/react-query'
import { currentCopyLanguage } from '../../copies/language'
import { get, sendForText } from '../../host-bridge/backend-request'
import { cacheDirectory } from '../../host-bridge/device'
import { files } from '../../host-bridge/files'
import { currentCountry, currentUser } from '../../host-bridge/session'
import { treatmentConfig } from '../../host-bridge/treatments'
import type { PageSession } from '../../screen-kit/navigation/page'
import { rendering } from '../../screen-kit/navigation/rendering'
import type { PayHomeMarket } from './market'

/** The version of the home page's JSON format. Cached files with another version are ignored. */
const version = '3.0.2'

/** Query options for the home page: `fresh` loads it from the backend, `cached` reads the file from the last visit. */
export const homeQueries = (market: PayHomeMarket, owner: Promise<string>) => ({
  fresh: {
    queryKey: ['home'],
    queryFn: ({ client, queryKey }: { client: QueryClient; queryKey: readonly unknown[] }) => {
      const { dataUpdateCount = 0, errorUpdateCount = 0 } = client.getQueryState(queryKey) ?? {}
      const isRefetch = dataUpdateCount + errorUpdateCount > 0
      return fetchHome(market, isRefetch ? currentOwner() : owner)
    },
  },
  cached: {
    queryKey: ['cached home'],
    queryFn: ({ client }: { client: QueryClient }) => readCachedHome(client, market, owner),
    staleTime: 'static' as const,
  },
})

/** Identifies the user, country and language for which the home page is cached. Without a user ID, it is empty, and nothing is cached. */
export const ownerOf = ({ user, country }: Pick<PageSession, 'user' | 'country'>) =>
  user?.id ? `${user.id} ${country.code} ${currentCopyLanguage}` : ''

/** Asks the host for the current user, because another user may have signed in since the page was opened. */
async function currentOwner() {
  const [user, country] = await Promise.all([currentUser(), currentCountry()])
  return ownerOf({ user, country })
}

/** Fetches and parses the home page. The result includes the JSON text for the cache. */
async function fetchHome({ api }: PayHomeMarket, ownerRequest: Promise<string>) {
  const owner = ownerRequest.catch(() => undefined)
  const request = get(api, 'mobile-api/home/views', undefined, { headers: { 'Mobile-API-Version': version } })
  const [text, parse] = await Promise.all([sendForText(request), loadHomeParser()])
  return { root: await parse(text), text, owner: await owner }
}

/** Caches the JSON of the home page, so that the page appears immediately at the next start. */
export async function cacheHome({ folder }: PayHomeMarket, owner: string, text: string) {
  try {
    await files.write(await homeFilePath(folder), text, owner)
  } catch {
    // Ignores the error, because the next start can show a skeleton instead.
  }
}

/** Returns null if no home page is cached for this user, or if a feature flag disables the cache. */
async function readCachedHome(client: QueryClient, market: PayHomeMarket, owner: Promise<string>) {
  const [path, parse] = await Promise.all([client.fetchQuery(cachedHomePathQuery(market)), loadHomeParser()])
  const file = path && (await files.read(path))
  if (!file || typeof file.content !== 'string' || file.note !== (await owner)) return null
  return { root: await parse(file.content), updatedAt: file.modifiedAt }
}

/** Query options for the path of the cached home page. The path is empty if a feature flag disables the cache. */
export const cachedHomePathQuery = ({ folder }: PayHomeMarket) => ({
  queryKey: ['cached home path'],
  queryFn: async () => {
    const [isDisabled, path] = await Promise.all([
      treatmentConfig('pay_sdui_cache_flush_feature_flag'),
      homeFilePath(folder),
    ])
    return isDisabled === 'true' ? '' : path
  },
  staleTime: 'static' as const,
})

/** Waits for the chunk `renderer`, which contains the parser. */
async function loadHomeParser() {
  await rendering.codeLoaded
  const { parseAndPreload } = await import('../../sdui/page/component-config')
  return parseAndPreload
}

export const homeFilePath = async (folder: string) => `${await cacheDirectory()}/${folder}/home_${version}`
