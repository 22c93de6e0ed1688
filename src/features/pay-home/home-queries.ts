import type { QueryClient } from '@tanstack/react-query'
import { currentCopyLanguage } from '../../copies/language'
import { get, sendForText } from '../../host-bridge/backend-request'
import { cacheDirectory } from '../../host-bridge/device'
import { files } from '../../host-bridge/files'
import { currentCountry, currentUser } from '../../host-bridge/session'
import { treatmentConfig } from '../../host-bridge/treatments'
import type { PageSession } from '../../screen-kit/navigation/load-page'
import { rendering } from '../../screen-kit/navigation/rendering'
import type { PayHomeMarket } from './market'

/** The version of the home page's JSON format. It is part of the file name, so that a file in an older format is never read. */
const version = '3.0.2'

/** Query options for the home page: `fresh` loads it from the backend, `saved` reads the file from the user's last visit. */
export const homeQueries = (market: PayHomeMarket, owner: Promise<string>) => ({
  fresh: {
    queryKey: ['home'],
    queryFn: ({ client, queryKey }: { client: QueryClient; queryKey: readonly unknown[] }) => {
      const { dataUpdateCount = 0, errorUpdateCount = 0 } = client.getQueryState(queryKey) ?? {}
      const isRefetch = dataUpdateCount + errorUpdateCount > 0
      return fetchHome(market, isRefetch ? currentOwner() : owner)
    },
  },
  saved: {
    queryKey: ['saved home'],
    queryFn: ({ client }: { client: QueryClient }) => readSavedHome(client, market, owner),
    staleTime: 'static' as const,
  },
})

/** Identifies the user, country and language of a home page. A saved page is only shown if all three are the same. */
export const ownerOf = ({ user, country }: Pick<PageSession, 'user' | 'country'>) =>
  `${user?.id} ${country.code} ${currentCopyLanguage}`

/** Asks the host app for the current user, because another user may have signed in since the page was opened. */
async function currentOwner() {
  const [user, country] = await Promise.all([currentUser(), currentCountry()])
  return ownerOf({ user, country })
}

/** Fetches the home page. The result includes its JSON text and its owner, which are needed to save the page. */
async function fetchHome({ api }: PayHomeMarket, ownerRequest: Promise<string>) {
  const owner = ownerRequest.catch(() => undefined)
  const request = get(api, 'mobile-api/home/views', undefined, { headers: { 'Mobile-API-Version': version } })
  const [text, parse] = await Promise.all([sendForText(request), loadHomeParser()])
  return { root: await parse(text), text, owner: await owner }
}

/** Caches the JSON of the home page. At the next start, the cached page is shown until the new one has loaded. */
export async function saveHome({ folder }: PayHomeMarket, owner: string, text: string) {
  try {
    await files.write(await homeFilePath(folder), text, owner)
  } catch {
    // Saving is optional: without a saved home page, the next start shows a skeleton.
  }
}

/** Returns null if no home page was saved for this user, or if a feature flag disables saved pages. */
async function readSavedHome(client: QueryClient, market: PayHomeMarket, owner: Promise<string>) {
  const [path, parse] = await Promise.all([client.fetchQuery(savedHomePathQuery(market)), loadHomeParser()])
  const file = path && (await files.read(path))
  if (!file || typeof file.content !== 'string' || file.note !== (await owner)) return null
  return { root: await parse(file.content), updatedAt: file.modifiedAt }
}

/** Query options for the path of the saved home page. The path is empty if a feature flag disables saved pages. */
export const savedHomePathQuery = ({ folder }: PayHomeMarket) => ({
  queryKey: ['saved home path'],
  queryFn: async () => {
    const [isDisabled, path] = await Promise.all([
      treatmentConfig('pay_sdui_cache_flush_feature_flag'),
      homeFilePath(folder),
    ])
    return isDisabled === 'true' ? '' : path
  },
  staleTime: 'static' as const,
})

/** Returns the parser for server-driven pages. It is in the chunk `renderer`, which the browser loads after the module has started. */
async function loadHomeParser() {
  await rendering.codeLoaded
  const { parseAndPreload } = await import('../../sdui/component-config')
  return parseAndPreload
}

export const homeFilePath = async (folder: string) => `${await cacheDirectory()}/${folder}/home_${version}`
