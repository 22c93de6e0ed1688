import { withTimeout } from '../host-bridge/call-host'
import { loadStylesheet } from './load-stylesheet'

/**
 * In the build, each `import()` calls this function with the files that it needs. They are downloaded completely before the import, because
 * older browsers never retry a failed import, and no browser has a timeout for a stalled one.
 */
export async function importWithPreload<Code>(load: () => Promise<Code>, names: readonly string[] = [], importer = '') {
  const files = names.map(name => new URL(name, importer).href)
  await Promise.all(files.map(preloadFile))
  try {
    await Promise.all(files.filter(file => file.endsWith('.css')).map(loadStylesheet))
    return await load()
  } catch (error) {
    const allDownloaded = files.every(file => downloads.has(file))
    // The next attempt downloads the files again, including those that the HTML preloads.
    for (const file of files) downloads.set(file, undefined)
    throw allDownloaded && isImportError(error) ? new ChunkLoadError(String(error)) : error
  }
}

/** Only a reload of the document can help: the server no longer has the file, or the browser doesn't retry its import. */
export class ChunkLoadError extends Error {}

const isImportError = (error: unknown) => String(error).includes('dynamically imported module')

/** Downloads a file, or waits for a download that is already running. A stalled download is aborted and started again. */
async function preloadFile(file: string): Promise<void> {
  let download = downloads.get(file)
  const isLoading = download ? performance.now() < download.stalledAt : !downloads.has(file) && isPreloadedByPage(file)
  if (!isLoading) {
    download?.controller.abort()
    download = new Download(file)
    downloads.set(file, download)
  }
  try {
    await download?.finished
  } catch (error) {
    if (download === downloads.get(file)) throw error
    return preloadFile(file) // another caller has started a new download
  }
}
/** The latest download of each file. Undefined after a failed import, so that the next attempt starts a new download. */
const downloads = new Map<string, Download | undefined>()

/** True if the HTML contains the file, because every start needs it. The browser then downloads it by itself. */
const isPreloadedByPage = (file: string) =>
  Array.from(document.querySelectorAll<HTMLLinkElement | HTMLScriptElement>('link, script')).some(
    element => ('href' in element ? element.href : element.src) === file,
  )

/** Downloads a file into the browser's cache, from which `import()` then loads it. */
class Download {
  readonly controller = new AbortController()
  readonly finished: Promise<void>
  /** The time at which other callers may replace this download by a new one, unless more data arrives first. */
  stalledAt = 0

  constructor(file: string) {
    this.finished = this.fetch(file).catch(error => {
      this.controller.abort()
      this.stalledAt = 0
      throw error
    })
  }

  private async fetch(file: string) {
    const request = (cache?: RequestCache) =>
      this.withIdleTimeout(fetch(file, { cache, signal: this.controller.signal }))
    let response = await request()
    if (!isFile(response)) response = await request('no-cache')
    if (!isFile(response)) throw new ChunkLoadError(`HTTP ${response.status}: ${file}`)
    const body = response.body?.getReader()
    while (body && !(await this.withIdleTimeout(body.read())).done);
    this.stalledAt = Number.POSITIVE_INFINITY
  }

  private withIdleTimeout<Data>(data: Promise<Data>) {
    this.stalledAt = performance.now() + 1000
    return withTimeout(15_000, data)
  }
}

/** False for errors, and for HTML: some servers respond with their start page if a file doesn't exist. */
const isFile = ({ ok, headers }: Response) => ok && !headers.get('Content-Type')?.startsWith('text/html')
