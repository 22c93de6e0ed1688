import { deviceLocale } from '../../copies/language'
import { cacheDirectory } from '../../host-bridge/device'
import { files as storedFiles } from '../../host-bridge/files'
import { url } from '../../host-bridge/url'
import { record, string } from '../../records'
import { remoteAssetCacheKey } from './remote-asset-cache-key'

/** An illustration or an animation, by its key at the asset service. */
export const fetchAsset = (assetKey: string) =>
  cachedFile(`${assetKey}-${country}-${languageTag}`, () => lookupAssetUrl(assetKey))

export interface RemoteFile {
  /** For an `<img>`. */
  readonly src: string
  /** Absent when the file's server keeps its bytes from web pages. */
  readonly bytes?: Blob
  /** The next who asks gets the file from its server again. */
  removeFromCache(): void
}

/** Fetches a file and opens it. One that doesn't open, such as a damaged picture, is dropped and fetched once more. */
export async function openRemoteFile<T>(fetchFile: () => Promise<RemoteFile>, open: (file: RemoteFile) => Promise<T>) {
  const file = await fetchFile()
  try {
    return await open(file)
  } catch {
    file.removeFromCache()
    return open(await fetchFile())
  }
}

/** The service has one set of files, whatever the user's country. */
const country = 'CO'
const languageTag = deviceLocale.slice(0, 2).toUpperCase()

/** All who ask share one file, and one download while it is on its way. */
function cachedFile(name: string, findAddress: () => Promise<string>): Promise<RemoteFile> {
  const known = files.get(name)
  if (known) return known

  const file = load()
  const forget = () => files.get(name) === file && files.delete(name)
  files.set(name, file)
  // Without its bytes it can be shown, but perhaps only this download has failed: who asks next tries again.
  file.then(({ bytes }) => bytes ?? forget(), forget)
  return file

  async function load(): Promise<RemoteFile> {
    const directory = await cacheDirectory().catch(() => undefined) // nothing can be kept then, but shown
    const folder = `${directory}/pay_quillmore/assets/`
    const path = folder + remoteAssetCacheKey(name)
    const drop = () => {
      if (forget()) storedFiles.delete(path)
    }
    const { content: stored, modifiedAt = 0 } = (directory && (await storedFiles.read(path))) || {}
    if (stored instanceof Blob) {
      // Written anew now and then, it stays for as long as it is shown.
      if (Date.now() - modifiedAt > 86_400_000) storedFiles.write(path, stored).catch(() => undefined)
      return { src: URL.createObjectURL(stored), bytes: stored, removeFromCache: drop }
    }

    const address = await findAddress()
    const bytes = await download(address)
    if (!bytes) return { src: address, removeFromCache: drop }
    if (directory) {
      // A full disk is no reason to hide what has arrived.
      await storedFiles.write(path, bytes).catch(error => console.warn('Not cached:', name, error))
      storedFiles.keepLatest(folder, 200)
    }
    return { src: URL.createObjectURL(bytes), bytes, removeFromCache: drop }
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

const assetService = (import.meta.env.VITE_ASSETS_URL as string | undefined) ?? '' // a build setting is a text

class RemoteAsset extends record('RemoteAsset', { url: string }) {}

/** The whole file, or undefined when its server keeps the bytes from web pages: an `<img>` may still show them. */
async function download(address: string): Promise<Blob | undefined> {
  if (address === '') throw new Error('No address') // it would mean this page
  const response = await fetch(address).catch(() => undefined)
  if (!response) return undefined
  if (response.status !== 200) throw new Error(`HTTP ${response.status}: ${address}`)
  return response.blob()
}
