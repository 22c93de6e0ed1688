import { withTimeout } from '../host-bridge/call-host'
import { loadStylesheet } from './load-stylesheet'

/**
 * Replaces each `import()` in the build. Downloads the files first, because imports have no timeout, and older browsers never retry a
 * failed import.
 */
export async function importWithPreload<Code>(
  load: () => Promise<Code>,
  fileNames: readonly string[] = [],
  importerUrl = '',
) {
  const files = fileNames.map(name => new URL(name, importerUrl).href)
  await Promise.all(files.map(preloadFile))
  try {
    await Promise.all(files.filter(file => file.endsWith('.css')).map(loadStylesheet))
    return await load()
  } catch (error) {
    // If the import fails although its files were downloaded, only a page reload helps.
    const wereDownloaded = files.every(file => downloads.has(file))
    for (const file of files) downloads.set(file, undefined)
    throw wereDownloaded && isImportError(error) ? new ChunkLoadError(String(error)) : error
  }
}

/** Thrown if a page reload is needed, because the server no longer has the file or the browser won't retry the import. */
export class ChunkLoadError extends Error {}

const isImportError = (error: unknown) => String(error).includes('dynamically imported module')

/** Downloads a file once, even if several callers need it. Restarts a stalled download. */
async function preloadFile(file: string): Promise<void> {
  let download = downloads.get(file)
  const hasDownload = download
    ? performance.now() < download.stalledAt
    : !downloads.has(file) && isPreloadedByPage(file)
  if (!hasDownload) {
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
/** The latest download of each file, or undefined if the file must be downloaded again. */
const downloads = new Map<string, Download | undefined>()

/** True if a `<link>` or `<script>` element already loads the file. */
const isPreloadedByPage = (file: string) =>
  Array.from(document.querySelectorAll<HTMLLinkElement | HTMLScriptElement>('link, script')).some(
    element => ('href' in element ? element.href : element.src) === file,
  )

/** Downloads a file into the browser's cache, where `import()` finds it. */
class Download {
  readonly controller = new AbortController()
  readonly finished: Promise<void>
  /** The time at which the download counts as stalled if no more data arrives. Infinity after a complete download. */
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

/** False for errors, and for HTML: some servers send `index.html` if a file doesn't exist. */
const isFile = ({ ok, headers }: Response) => ok && !headers.get('Content-Type')?.startsWith('text/html')
