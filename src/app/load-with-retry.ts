import { ChunkLoadError } from '../code-loading/import-with-preload'
import { getCopy } from '../copies/own-copies'
import { delay, TimeoutError, withTimeout } from '../host-bridge/call-host'
import { returnToHost } from '../host-bridge/host-messages'
import { PageErrorCopies } from '../screen-kit/copies'
import { topPage } from '../screen-kit/navigation/navigator'
import { reloadOnChunkError } from '../screen-kit/navigation/reload-document'
import { fallbackRoute } from './routes'

/**
 * Loads the page bundle. After a timeout or three failed attempts, shows an error view with a retry button. The view uses plain DOM,
 * because React is in the bundle that failed to load.
 */
export async function loadWithRetry<Code>(load: () => Promise<Code>, element: HTMLElement): Promise<Code> {
  /** The error that was shown before this attempt, if any. */
  let errorBeforeRetry: unknown
  for (let attempt = 1; ; attempt++) {
    const importPromise = load()
    // Browsers don't retry an import that hangs. So if the import timed out before, wait only one more second, then reload the page.
    const hadTimeout = errorBeforeRetry instanceof TimeoutError
    try {
      return await withTimeout(hadTimeout ? 1000 : 20_000, importPromise)
    } catch (error) {
      const page = topPage()
      const isTimeout = error instanceof TimeoutError
      await reloadOnChunkError(
        page?.route === fallbackRoute ? undefined : page,
        hadTimeout && isTimeout ? new ChunkLoadError('The download has stalled') : error,
        errorBeforeRetry !== undefined,
      )
      const showsRetry = isTimeout || attempt % 3 === 0
      await (showsRetry ? showRetryView(element, importPromise) : delay(1000))
      errorBeforeRetry = showsRetry ? error : undefined
    }
  }
}

/** Shows an error view until the user retries, the device is back online, or the pending import succeeds. */
function showRetryView(element: HTMLElement, importPromise: Promise<unknown>) {
  return new Promise<void>(resolve => {
    const previousContent = [...element.childNodes]
    const retry = () => {
      window.removeEventListener('online', retry)
      element.replaceChildren(...previousContent)
      resolve()
    }
    const view = document.createElement('div')
    view.className = 'start-error'
    view.role = 'alert'
    view.append(
      createText('h1', 'errorTitle'),
      createText('p', 'errorSubtitle'),
      createButton('errorRetry', retry),
      createButton('errorExit', () => returnToHost()),
    )
    element.replaceChildren(view)
    window.addEventListener('online', retry)
    importPromise.then(retry, () => {})
  })
}

function createText(tag: 'h1' | 'p' | 'button', copy: keyof typeof PageErrorCopies.members) {
  const element = document.createElement(tag)
  element.textContent = getCopy(PageErrorCopies, copy)
  return element
}

function createButton(copy: keyof typeof PageErrorCopies.members, onClick: () => unknown) {
  const button = createText('button', copy)
  button.onclick = onClick
  return button
}
