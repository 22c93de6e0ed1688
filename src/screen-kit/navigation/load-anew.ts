import { logDebug } from '../../host-bridge/logger'
import { unfinished } from '../orders/unfinished'
import type { Page } from './page'

/**
 * After a release, a WebView that still runs the last build asks for files that are gone. Then the module loads itself anew for the
 * page that the user waits for, and never comes back from here. Where that wouldn't help, this does nothing.
 */
export async function loadAnewFor(page: Page | undefined, error: unknown) {
  if (!(await isGone(error)) || (page && !page.isCurrent) || unfinished.size > 0) return
  if (wasLoadedAnew && performance.now() < 60_000) return // the new build lacks it, too
  logDebug('A file of this build is gone: the module loads itself anew')
  // An argument may be secret. This is no address and no storage, and ends with the WebView.
  history.replaceState({ wanted: page && { name: page.options.name, argument: page.options.given.argument } }, '')
  location.reload()
  await new Promise<never>(() => {})
}

/** The page for which the module has loaded itself anew. It is told once, so that it is never opened twice. */
export function takeWantedPage() {
  const note = history.state as { wanted?: { name: string; argument: unknown } } | null // only written above
  if (!note) return undefined
  wasLoadedAnew = true
  history.replaceState(null, '')
  return note.wanted
}
let wasLoadedAnew = false

/**
 * The server answers, but not with the file that the browser names: some have their first page for all that they don't know. A
 * broken connection says nothing, and there loading anew would leave the user before an empty page.
 */
async function isGone(error: unknown) {
  const [file] = String(error).match(/\w+:\/\/\S+$/) ?? []
  if (!file) return false
  const ask = (address: string) => fetch(address, { cache: 'no-store', signal: AbortSignal.timeout(5000) })
  try {
    const [answer, page] = await Promise.all([ask(file), ask(location.href)])
    const isFile = answer.ok && !answer.headers.get('Content-Type')?.startsWith('text/html')
    return page.ok && !isFile
  } catch {
    return false
  }
}
