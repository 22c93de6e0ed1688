import type { CopyLanguage, RemoteTexts } from '../../copies/define-copies'
import { currentCopyLanguage } from '../../copies/language'
import { get, send } from '../../host-bridge/backend-request'
import { cacheDirectory } from '../../host-bridge/device'
import { files } from '../../host-bridge/files'
import {
  array,
  integer,
  nested,
  numericId,
  parseJson,
  record,
  string,
  stringifyJson,
  ValidationError,
} from '../../records'

/** Loads the texts of a Mexican rewards page. The device caches them until `version` changes. */
export const remoteTextsMx = (name: string, version: string): RemoteTexts => ({
  async readCache() {
    const body = (await readCache(name, version))?.[currentCopyLanguage]
    return body ? parseJson(CopiesResponse, body).copies : undefined
  },
  async fetch(keys) {
    const request = get('rewardsMx', `rewards/api/v2/MX/copies?keys=${keys.join()}`, CopiesResponse)
    const response = await send(request).catch(error =>
      // If the request fails, the texts in the code are used. Only an invalid response is an error.
      error instanceof ValidationError ? Promise.reject(error) : undefined,
    )
    if (response) await writeCache(name, version, stringifyJson(response)).catch(() => undefined) // the page doesn't need the cache
    return response?.copies
  },
})

class CopyEntry extends record('CopyEntry', { id: numericId, key: string, value: string }) {}
class CopiesResponse extends record('CopiesResponse', {
  status: string,
  total_count: integer,
  found_count: integer,
  not_found: array(string),
  copies: array(nested(CopyEntry)),
}) {}

/** The file that caches the backend's texts on the device, with one JSON string for each language. */
class CopiesCacheFile extends record('CopiesCacheFile', {
  version: string,
  es: string.optional(),
  en: string.optional(),
  pt: string.optional(),
}) {}

/** Returns the cache, and deletes it if it is invalid or has another version. */
async function readCache(name: string, version: string): Promise<CopiesCacheFile | undefined> {
  const path = await cachePath(name)
  const file = await files.read(path)
  if (!file) return undefined
  try {
    const cached = parseJson(CopiesCacheFile, String(file.content))
    if (cached.version === version) return cached
  } catch {
    // An invalid file is deleted below, like an outdated one.
  }
  await files.delete(path)
  return undefined
}

async function writeCache(name: string, version: string, body: string) {
  const cache = (await readCache(name, version)) ?? new CopiesCacheFile({ version })
  const changes: Partial<Record<CopyLanguage, string>> = { [currentCopyLanguage]: body }
  await files.write(await cachePath(name), stringifyJson(cache.with(changes)))
}

const cachePath = async (name: string) =>
  `${await cacheDirectory()}/pay_quillmore/copies/rewards_mx/${name.toLowerCase().replaceAll(' ', '')}.json`
