import { deviceLocale } from '../../copies/language'
import { cacheDirectory } from '../../host-bridge/device'
import { files as storedFiles } from '../../host-bridge/files'
import { url } from '../../host-bridge/url'
import { record, string } from '../../records'
import { remoteAssetCacheKey } from './remote-asset-cache-key'

/** Returns an illustration or animation from the cache or the asset service. */
export const fetchAsset = (assetKey: string) =>
  cachedFile(`${assetKey}-${country}-${languageTag}`, () => lookupAssetUrl(assetKey))

export interface RemoteFile {
  readonly src: string
  /** Missing if the server doesn't allow CORS requests. */
  readonly bytes?: Blob
  removeFromCache(): void
}

/** Fetches and decodes a file. If decoding fails, the cached file may be damaged, so downloads it again. */
export async function loadRemoteFile<T>(
  fetchFile: () => Promise<RemoteFile>,
  decode: (file: RemoteFile) => Promise<T>,
) {
  const file = await fetchFile()
  try {
    return await decode(file)
  } catch {
    file.removeFromCache()
    return decode(await fetchFile())
  }
}

/** The asset service requires a country, but has the same files for all countries. */
const country = 'CO'
const languageTag = deviceLocale.slice(0, 2).toUpperCase()

/** Returns a file from the cache, or downloads it. Simultaneous calls share one download. */
function cachedFile(name: string, findUrl: () => Promise<string>): Promise<RemoteFile> {
  const cached = files.get(name)
  if (cached) return cached

  const file = load()
  const removeEntry = () => files.get(name) === file && files.delete(name)
  files.set(name, file)
  // If the download has failed, remove the entry, so that the next call tries again.
  file.then(({ bytes }) => bytes ?? removeEntry(), removeEntry)
  return file

  async function load(): Promise<RemoteFile> {
    const directory = await cacheDirectory().catch(() => undefined) // without a directory, the file is shown but not stored
    const folder = `${directory}/pay_quillmore/assets/`
    const path = folder + remoteAssetCacheKey(name)
    const removeFromCache = () => {
      if (removeEntry()) storedFiles.delete(path)
    }
    const { content: stored, modifiedAt = 0 } = (directory && (await storedFiles.read(path))) || {}
    if (stored instanceof Blob) {
      // Mark the file as recently used, at most once a day. Only the 200 newest files are kept.
      if (Date.now() - modifiedAt > 86_400_000) storedFiles.write(path, stored).catch(() => undefined)
      return { src: URL.createObjectURL(stored), bytes: stored, removeFromCache }
    }

    const fileUrl = await findUrl()
    const bytes = await download(fileUrl)
    if (!bytes) return { src: fileUrl, removeFromCache }
    if (directory) {
      // Return the file even if it can't be stored, for example because the disk is full.
      await storedFiles.write(path, bytes).catch(error => console.warn('Not cached:', name, error))
      storedFiles.keepLatest(folder, 200)
    }
    return { src: URL.createObjectURL(bytes), bytes, removeFromCache }
  }
}
const files = new Map<string, Promise<RemoteFile>>()

async function lookupAssetUrl(assetKey: string): Promise<string> {
  const response = await fetch(assetService + url`/api/ms/core-lottie/name/${assetKey}`, {
    headers: {
      'Content-type': 'application/json',
      Accept: 'application/json',
      'Accept-Language': languageTag,
      country,
    },
  })
  if (response.status !== 200) {
    throw new Error(`Error getting Remote Asset URL. assetId: ${assetKey} - statusCode: ${response.status}`)
  }
  const asset = RemoteAsset.parse(await response.json())
  if (asset.url === '') throw new Error('Error getting Remote Asset URL. Asset not found')
  return asset.url
}

const assetService = (import.meta.env.VITE_ASSETS_URL as string | undefined) ?? '' // build settings are strings

class RemoteAsset extends record('RemoteAsset', { url: string }) {}

/** Downloads a file. Returns undefined if the server doesn't allow CORS requests. */
async function download(fileUrl: string): Promise<Blob | undefined> {
  if (fileUrl === '') throw new Error('Missing URL') // fetch('') would request the current page
  const response = await fetch(fileUrl).catch(() => undefined)
  if (!response) return undefined
  if (response.status !== 200) throw new Error(`HTTP ${response.status}: ${fileUrl}`)
  return response.blob()
}
