import { ChunkLoadError } from '../../code-loading/import-with-preload'
import { logDebug } from '../../host-bridge/logger'
import type { Page } from './page'
import { reloadBlockers } from './reload-blockers'

/** Reloads the module if a chunk is missing, usually because of a new release. Afterwards, the same page opens again. */
export async function reloadOnChunkError(page: Page | undefined, error: unknown, requestedByUser = false) {
  if (!(error instanceof ChunkLoadError)) return
  if (wasReloaded && performance.now() < 60_000 && !requestedByUser) return // the previous reload hasn't helped
  if (!(await isReachable()) || (page && !page.isVisible) || reloadBlockers.size > 0) return
  logDebug(`Reload the document: ${error.message}`)
  // Not stored in localStorage, because the argument of the page may be confidential. The history state is discarded with the WebView.
  history.replaceState({ wanted: page && { name: page.options.name, argument: page.options.params.argument } }, '')
  location.reload()
  await new Promise<never>(() => {})
}

/** Returns the page that was visible before the reload. Later calls return undefined, so that the page never opens twice. */
export function takePageToRestore() {
  const state = history.state as { wanted?: { name: string; argument: unknown } } | null // only written above
  if (!state) return undefined
  wasReloaded = true
  history.replaceState(null, '')
  return state.wanted
}
let wasReloaded = false

/** True if the server responds. Without a connection, a reload would only show an empty page. */
async function isReachable() {
  try {
    const response = await fetch(location.href, { cache: 'no-store', signal: AbortSignal.timeout(5000) })
    return response.ok
  } catch {
    return false
  }
}
