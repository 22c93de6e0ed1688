import type { QueryClient } from '@tanstack/react-query'
import { currentCopyLanguage } from '../../copies/language'
import { get, sendForText } from '../../host-bridge/backend-request'
import { cacheDirectory } from '../../host-bridge/device'
import { files } from '../../host-bridge/files'
import { currentCountry, currentUser } from '../../host-bridge/session'
import { treatmentConfig } from '../../host-bridge/treatments'
import type { PageSession } from '../../screen-kit/navigation/load-page'
import { rendering } from '../../screen-kit/navigation/rendering'
import type { PayHomeEdition } from './edition'

/** Of the way in which homes are described. A new one starts a new file, so that none is read that was written for another. */
const version = '3.0.2'

/** The home as it is now, and as its owner last saw it. */
export const homeQueries = (edition: PayHomeEdition, owner: Promise<string>) => ({
  fresh: {
    queryKey: ['home'],
    queryFn: ({ client, queryKey }: { client: QueryClient; queryKey: readonly unknown[] }) => {
      const { dataUpdateCount = 0, errorUpdateCount = 0 } = client.getQueryState(queryKey) ?? {}
      return fetchHome(edition, dataUpdateCount + errorUpdateCount > 0 ? currentOwner() : owner)
    },
  },
  saved: {
    queryKey: ['saved home'],
    queryFn: ({ client }: { client: QueryClient }) => readSavedHome(client, edition, owner),
    staleTime: 'static' as const,
  },
})

/** Whom a home is for, where and in which language: it is shown again to nobody else. */
export const ownerOf = ({ user, country }: Pick<PageSession, 'user' | 'country'>) =>
  `${user?.id} ${country.code} ${currentCopyLanguage}`

/** Somebody else may have signed in since the page was opened. */
async function currentOwner() {
  const [user, country] = await Promise.all([currentUser(), currentCountry()])
  return ownerOf({ user, country })
}

/** The home, as it came as well, and whom it was asked for. */
async function fetchHome({ api }: PayHomeEdition, asking: Promise<string>) {
  const owner = asking.catch(() => undefined)
  const request = get(api, 'mobile-api/home/views', undefined, { headers: { 'Mobile-API-Version': version } })
  const [text, read] = await Promise.all([sendForText(request), loadHomeParser()])
  return { root: await read(text), text, owner: await owner }
}

/** Keeps the home for next time, which begins with it. */
export async function saveHome({ folder }: PayHomeEdition, owner: string, text: string) {
  try {
    await files.write(await homeFilePath(folder), text, owner)
  } catch {
    // Next time there is just nothing to begin with.
  }
}

/** The home as its owner last saw it, unless the host wants none to be shown. */
async function readSavedHome(client: QueryClient, edition: PayHomeEdition, owner: Promise<string>) {
  const [path, read] = await Promise.all([client.fetchQuery(savedHomePathQuery(edition)), loadHomeParser()])
  const file = path && (await files.read(path))
  if (!file || typeof file.content !== 'string' || file.note !== (await owner)) return null
  return { root: await read(file.content), updatedAt: file.modifiedAt }
}

/** Where the last home is kept, or an empty text if the host wants none to be shown. */
export const savedHomePathQuery = ({ folder }: PayHomeEdition) => ({
  queryKey: ['saved home path'],
  queryFn: async () => {
    const [isFlushed, path] = await Promise.all([
      treatmentConfig('pay_sdui_cache_flush_feature_flag'),
      homeFilePath(folder),
    ])
    return isFlushed === 'true' ? '' : path
  },
  staleTime: 'static' as const,
})

/** What reads it is what draws it: most of the module, which is still loading at the start. */
async function loadHomeParser() {
  await rendering.codeLoaded
  const { readWhole } = await import('../../sdui/component-config')
  return readWhole
}

export const homeFilePath = async (folder: string) => `${await cacheDirectory()}/${folder}/home_${version}`
