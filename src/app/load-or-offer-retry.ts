import { ChunkLoadError } from '../code-loading/import-with-preload'
import { getCopy } from '../copies/gated-copies'
import { delay, TimeoutError, withTimeout } from '../host-bridge/call-host'
import { returnToHost } from '../host-bridge/host-messages'
import { PageErrorCopies } from '../screen-kit/copies'
import { topPage } from '../screen-kit/navigation/navigator'
import { reloadDocumentFor } from '../screen-kit/navigation/reload-document'
import { placeholderRoute } from './routes'

/**
 * Loads the code without which nothing can be drawn. Where it doesn't come, plain elements say so; the first view is back while the
 * user tries again, or when the phone has a connection again.
 */
export async function loadOrOfferRetry<Code>(load: () => Promise<Code>, element: HTMLElement): Promise<Code> {
  /** How the last try had ended, where the user has asked for another. */
  let before: unknown
  for (let failures = 1; ; failures++) {
    const code = load()
    const wasSilent = before instanceof TimeoutError
    try {
      return await withTimeout(wasSilent ? 1000 : 20_000, code)
    } catch (error) {
      const page = topPage()
      const isSilent = error instanceof TimeoutError
      await reloadDocumentFor(
        page?.route === placeholderRoute ? undefined : page,
        wasSilent && isSilent ? new ChunkLoadError('A file stalls') : error,
        before !== undefined,
      )
      const isOffered = isSilent || failures % 3 === 0
      await (isOffered ? showRetryView(element, code) : delay(1000))
      before = isOffered ? error : undefined
    }
  }
}

/** Ends when the user tries again, or where that isn't needed any more. */
function showRetryView(element: HTMLElement, code: Promise<unknown>) {
  return new Promise<void>(resolve => {
    const before = [...element.childNodes]
    const retry = () => {
      window.removeEventListener('online', retry)
      element.replaceChildren(...before)
      resolve()
    }
    const view = document.createElement('div')
    view.className = 'first-failure'
    view.role = 'alert'
    view.append(
      line('h1', 'errorTitle'),
      line('p', 'errorSubtitle'),
      button('errorRetry', retry),
      button('errorExit', returnToHost),
    )
    element.replaceChildren(view)
    window.addEventListener('online', retry)
    code.then(retry, () => {})
  })
}

function line(tag: 'h1' | 'p' | 'button', copy: keyof typeof PageErrorCopies.members) {
  const line = document.createElement(tag)
  line.textContent = getCopy(PageErrorCopies, copy)
  return line
}

function button(copy: keyof typeof PageErrorCopies.members, press: () => unknown) {
  const button = line('button', copy)
  button.onclick = press
  return button
}
