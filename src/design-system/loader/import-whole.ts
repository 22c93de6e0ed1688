import { within } from '../../host-bridge/call-host'

/**
 * In the build, every `import()` goes through this, with the files that it needs, if it needs any. They come whole before the browser
 * imports them: older browsers never ask again for a module that didn't come once, and none gives up on one that stalls.
 */
export async function importWhole<Code>(load: () => Promise<Code>, names: readonly string[] = [], importer = '') {
  const files = names.map(name => new URL(name, importer).href)
  const use = async () => {
    await Promise.all(files.filter(file => file.endsWith('.css')).map(applyStyles))
    return load()
  }
  await Promise.all(files.map(bring))
  try {
    return await use()
  } catch {
    // What the page has named hasn't come.
    await Promise.all(files.map(fetchWhole))
    return use().catch(error => {
      throw isForgotten(error) ? new LostFile(String(error)) : error
    })
  }
}

/** A file that only comes with a new document: its server has it no more, or the browser doesn't ask for it again. */
export class LostFile extends Error {}

const isForgotten = (error: unknown) => String(error).includes('dynamically imported module')

/** All who ask share one run. When it has failed, the next who asks begins another. */
function shared(run: (file: string) => Promise<void>) {
  const runs = new Map<string, Promise<void>>()
  return (file: string) => {
    const running = runs.get(file) ?? run(file)
    runs.set(file, running)
    running.catch(() => runs.delete(file))
    return running
  }
}

const bring = shared(async file => {
  if (!isNamed(file)) await fetchWhole(file)
})

/** The page names what every start needs, so that the browser fetches it beside the first script. */
const isNamed = (file: string) =>
  Array.from(document.querySelectorAll<HTMLLinkElement | HTMLScriptElement>('link, script')).some(
    element => ('href' in element ? element.href : element.src) === file,
  )

/** The browser keeps it, and imports it from there. */
async function fetchWhole(file: string) {
  const giveUp = new AbortController()
  const ask = (cache?: RequestCache) => within(patience, fetch(file, { cache, signal: giveUp.signal }))
  try {
    let answer = await ask()
    if (!isFile(answer)) answer = await ask('no-cache')
    if (!isFile(answer)) throw new LostFile(`HTTP ${answer.status}: ${file}`)
    const parts = answer.body?.getReader()
    while (parts && !(await within(patience, parts.read())).done);
  } catch (error) {
    giveUp.abort()
    throw error
  }
}

/** Some servers have their first page for all that they lack. */
const isFile = ({ ok, headers }: Response) => ok && !headers.get('Content-Type')?.startsWith('text/html')

/** Milliseconds in which at least a part of a file comes. */
const patience = 15_000

export const applyStyles = shared(async file => {
  const styles = Object.assign(document.createElement('link'), { rel: 'stylesheet', crossOrigin: '', href: file })
  const loaded = new Promise((resolve, reject) => Object.assign(styles, { onload: resolve, onerror: reject }))
  const failed = document.querySelector(`link[rel=stylesheet][href="${file}"]`)
  // Later ones change what earlier ones say, so each keeps its place.
  if (failed) failed.replaceWith(styles)
  else document.head.append(styles)
  await within(patience, loaded)
  if (!styles.sheet?.cssRules.length) throw new Error(`No styles: ${file}`)
})
