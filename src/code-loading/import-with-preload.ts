import { withTimeout } from '../host-bridge/call-host'
import { loadStylesheet } from './load-stylesheet'

/**
 * In the build, every `import()` goes through this, with the files that it needs, if it needs any. They come whole before the browser
 * imports them: older browsers never ask again for a module that didn't come once, and none gives up on one that stalls.
 */
export async function importWithPreload<Code>(load: () => Promise<Code>, names: readonly string[] = [], importer = '') {
  const files = names.map(name => new URL(name, importer).href)
  await Promise.all(files.map(preloadFile))
  try {
    await Promise.all(files.filter(file => file.endsWith('.css')).map(loadStylesheet))
    return await load()
  } catch (error) {
    const cameWhole = files.every(file => downloads.has(file))
    for (const file of files) downloads.set(file, undefined)
    throw cameWhole && isImportError(error) ? new ChunkLoadError(String(error)) : error
  }
}

/** A file that only comes with a new document: its server has it no more, or the browser doesn't ask for it again. */
export class ChunkLoadError extends Error {}

const isImportError = (error: unknown) => String(error).includes('dynamically imported module')

/** All who need a file wait for the same download. Where nothing more comes of it, the next who needs the file begins another. */
async function preloadFile(file: string): Promise<void> {
  let download = downloads.get(file)
  const isComing = download ? performance.now() < download.stalledAt : !downloads.has(file) && isPreloadedByPage(file)
  if (!isComing) {
    download?.controller.abort()
    download = new Download(file)
    downloads.set(file, download)
  }
  try {
    await download?.end
  } catch (error) {
    if (download === downloads.get(file)) throw error
    return preloadFile(file)
  }
}
/** None for what had to come anew, however it had come before. */
const downloads = new Map<string, Download | undefined>()

/** The page names what every start needs, so that the browser fetches it beside the first script. */
const isPreloadedByPage = (file: string) =>
  Array.from(document.querySelectorAll<HTMLLinkElement | HTMLScriptElement>('link, script')).some(
    element => ('href' in element ? element.href : element.src) === file,
  )

/** Leaves a file with the browser, which imports it from there. */
class Download {
  readonly controller = new AbortController()
  readonly end: Promise<void>
  stalledAt = 0

  constructor(file: string) {
    this.end = this.fetch(file).catch(error => {
      this.controller.abort()
      this.stalledAt = 0
      throw error
    })
  }

  private async fetch(file: string) {
    const ask = (cache?: RequestCache) => this.withIdleTimeout(fetch(file, { cache, signal: this.controller.signal }))
    let answer = await ask()
    if (!isFile(answer)) answer = await ask('no-cache')
    if (!isFile(answer)) throw new ChunkLoadError(`HTTP ${answer.status}: ${file}`)
    const parts = answer.body?.getReader()
    while (parts && !(await this.withIdleTimeout(parts.read())).done);
    this.stalledAt = Number.POSITIVE_INFINITY
  }

  private withIdleTimeout<Part>(part: Promise<Part>) {
    this.stalledAt = performance.now() + 1000
    return withTimeout(15_000, part)
  }
}

/** Some servers have their first page for all that they lack. */
const isFile = ({ ok, headers }: Response) => ok && !headers.get('Content-Type')?.startsWith('text/html')
