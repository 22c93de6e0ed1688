import { withTimeout } from '../../host-bridge/call-host'
import { applyStyles } from './apply-styles'

/**
 * In the build, every `import()` goes through this, with the files that it needs, if it needs any. They come whole before the browser
 * imports them: older browsers never ask again for a module that didn't come once, and none gives up on one that stalls.
 */
export async function importWhole<Code>(load: () => Promise<Code>, names: readonly string[] = [], importer = '') {
  const files = names.map(name => new URL(name, importer).href)
  await Promise.all(files.map(bring))
  try {
    await Promise.all(files.filter(file => file.endsWith('.css')).map(applyStyles))
    return await load()
  } catch (error) {
    const cameWhole = files.every(file => downloads.has(file))
    for (const file of files) downloads.set(file, undefined)
    throw cameWhole && isForgotten(error) ? new LostFile(String(error)) : error
  }
}

/** A file that only comes with a new document: its server has it no more, or the browser doesn't ask for it again. */
export class LostFile extends Error {}

const isForgotten = (error: unknown) => String(error).includes('dynamically imported module')

/** All who need a file wait for the same download. Where nothing more comes of it, the next who needs the file begins another. */
async function bring(file: string): Promise<void> {
  let download = downloads.get(file)
  const isComing = download ? performance.now() < download.silentAt : !downloads.has(file) && isNamed(file)
  if (!isComing) {
    download?.giveUp.abort()
    download = new Download(file)
    downloads.set(file, download)
  }
  try {
    await download?.end
  } catch (error) {
    if (download === downloads.get(file)) throw error
    return bring(file)
  }
}
/** None for what had to come anew, however it had come before. */
const downloads = new Map<string, Download | undefined>()

/** The page names what every start needs, so that the browser fetches it beside the first script. */
const isNamed = (file: string) =>
  Array.from(document.querySelectorAll<HTMLLinkElement | HTMLScriptElement>('link, script')).some(
    element => ('href' in element ? element.href : element.src) === file,
  )

/** Leaves a file with the browser, which imports it from there. */
class Download {
  readonly giveUp = new AbortController()
  readonly end: Promise<void>
  silentAt = 0

  constructor(file: string) {
    this.end = this.fetch(file).catch(error => {
      this.giveUp.abort()
      this.silentAt = 0
      throw error
    })
  }

  private async fetch(file: string) {
    const ask = (cache?: RequestCache) => this.hear(fetch(file, { cache, signal: this.giveUp.signal }))
    let answer = await ask()
    if (!isFile(answer)) answer = await ask('no-cache')
    if (!isFile(answer)) throw new LostFile(`HTTP ${answer.status}: ${file}`)
    const parts = answer.body?.getReader()
    while (parts && !(await this.hear(parts.read())).done);
    this.silentAt = Number.POSITIVE_INFINITY
  }

  private hear<Part>(part: Promise<Part>) {
    this.silentAt = performance.now() + 1000
    return withTimeout(15_000, part)
  }
}

/** Some servers have their first page for all that they lack. */
const isFile = ({ ok, headers }: Response) => ok && !headers.get('Content-Type')?.startsWith('text/html')
