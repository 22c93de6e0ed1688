import { ChunkLoadError } from '../../code-loading/import-with-preload'
import { logDebug } from '../../host-bridge/logger'
import { reloadBlockers } from '../mutations/reload-blockers'
import type { Page } from './page'

/**
 * After a release, a WebView that still runs the last build asks for files that are gone. Then the module loads itself anew for the
 * page that the user waits for, and never comes back from here. Where that wouldn't help, this does nothing.
 */
export async function reloadDocumentFor(page: Page | undefined, error: unknown, isAskedFor = false) {
  if (!(error instanceof ChunkLoadError)) return
  if (wasLoadedAnew && performance.now() < 60_000 && !isAskedFor) return // the new build lacks it, too
  if (!(await isReachable()) || (page && !page.isCurrent) || reloadBlockers.size > 0) return
  logDebug(`The module loads itself anew: ${error.message}`)
  // An argument may be secret. This is no address and no storage, and ends with the WebView.
  history.replaceState({ wanted: page && { name: page.options.name, argument: page.options.params.argument } }, '')
  location.reload()
  await new Promise<never>(() => {})
}

/** The page for which the module has loaded itself anew. It is told once, so that it is never opened twice. */
export function takePageToRestore() {
  const note = history.state as { wanted?: { name: string; argument: unknown } } | null // only written above
  if (!note) return undefined
  wasLoadedAnew = true
  history.replaceState(null, '')
  return note.wanted
}
let wasLoadedAnew = false

/** Over a broken connection, loading anew would leave the user before an empty page. */
async function isReachable() {
  try {
    const page = await fetch(location.href, { cache: 'no-store', signal: AbortSignal.timeout(5000) })
    return page.ok
  } catch {
    return false
  }
}
