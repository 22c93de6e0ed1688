import { ChunkLoadError } from '../code-loading/import-with-preload'
import { getCopy } from '../copies/gated-copies'
import { delay, TimeoutError, withTimeout } from '../host-bridge/call-host'
import { returnToHost } from '../host-bridge/host-messages'
import { PageErrorCopies } from '../screen-kit/copies'
import { topPage } from '../screen-kit/navigation/navigator'
import { reloadDocumentFor } from '../screen-kit/navigation/reload-document'
import { placeholderRoute } from './routes'

/**
 * Loads the code that renders pages. After a timeout or three errors, shows an error view with a retry button. The view is built without
 * React, which is part of the missing code.
 */
export async function loadOrOfferRetry<Code>(load: () => Promise<Code>, element: HTMLElement): Promise<Code> {
  /** Only set if the user has seen the error view before this attempt. */
  let errorBeforeRetry: unknown
  for (let attempt = 1; ; attempt++) {
    const code = load()
    // Browsers never restart a stalled import. If it is still stalled a second after a retry, the document is reloaded.
    const hadTimeout = errorBeforeRetry instanceof TimeoutError
    try {
      return await withTimeout(hadTimeout ? 1000 : 20_000, code)
    } catch (error) {
      const page = topPage()
      const isTimeout = error instanceof TimeoutError
      await reloadDocumentFor(
        page?.route === placeholderRoute ? undefined : page,
        hadTimeout && isTimeout ? new ChunkLoadError('The download has stalled') : error,
        errorBeforeRetry !== undefined,
      )
      const showsRetry = isTimeout || attempt % 3 === 0
      await (showsRetry ? showRetryView(element, code) : delay(1000))
      errorBeforeRetry = showsRetry ? error : undefined
    }
  }
}

/** Shows an error view, and resolves when the user retries, when the device is online again, or when the code has loaded after all. */
function showRetryView(element: HTMLElement, code: Promise<unknown>) {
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
      createButton('errorExit', returnToHost),
    )
    element.replaceChildren(view)
    window.addEventListener('online', retry)
    code.then(retry, () => {})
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
