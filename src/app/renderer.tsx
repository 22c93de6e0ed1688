import '../design-system/tokens/base.css'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { PageLoader } from '../design-system/loader/page-loader'
import type { RetryHandler } from '../design-system/press/tap-tracker'
import { ErrorBoundary } from '../screen-kit/error-boundary'
import { ErrorView } from '../screen-kit/error-view'
import { Pages } from '../screen-kit/navigation/pages'
import { SheetsAbovePages } from '../screen-kit/show-sheet'

// Loads the fonts before the first render needs them. Icons come first, because text is readable in a fallback font.
for (const family of ['OutlineIcons', 'FilledIcons', 'Nunito Sans Variable']) document.fonts.load(`1em "${family}"`)

/** Renders the pages with React, at first invisibly. Until `show` is called, the user sees a skeleton or saved HTML. */
export class Renderer {
  private readonly container: HTMLElement
  private readonly root

  constructor(element: HTMLElement) {
    this.container = element.appendChild(document.createElement('div'))
    this.container.dataset.renderer = 'true'
    this.container.style.visibility = 'hidden' // the browser already computes the layout, so that `show` is fast
    this.root = createRoot(this.container, { onCaughtError: () => {} }) // `ErrorBoundary` logs errors without confidential values
  }

  /** Resolves when React has added the pages to the DOM, before the browser paints them. */
  renderPages() {
    return new Promise<void>(resolve =>
      this.root.render(
        <>
          <Pages onRendered={resolve} />
          <ErrorBoundary name="Undismissed sheets" fallback={() => null}>
            <SheetsAbovePages />
          </ErrorBoundary>
        </>,
      ),
    )
  }

  /** Makes the pages visible. While the first one loads, the skeleton stays below its back button, see page-loader.module.css. */
  show() {
    this.container.style.visibility = ''
    const removeSkeleton = () => {
      const loaders = [...this.container.querySelectorAll('[data-page-loader]')]
      if (loaders.some(loader => loader.checkVisibility())) return // the loaders of covered pages aren't displayed
      observer.disconnect()
      // Moving the container would take the focus away.
      while (this.container.previousSibling) this.container.previousSibling.remove()
    }
    const observer = new MutationObserver(removeSkeleton)
    observer.observe(this.container, { childList: true, subtree: true, attributeFilter: ['style'] })
    removeSkeleton()
  }

  showLoader() {
    this.showView(<PageLoader />)
  }

  showError(retry: RetryHandler, exit: () => unknown) {
    this.showView(<ErrorView retry={retry} exit={exit} />)
  }

  close() {
    this.root.unmount()
  }

  private showView(view: React.ReactNode) {
    // Renders synchronously, so that the screen is never empty.
    flushSync(() =>
      this.root.render(
        <div data-palette="light" style={{ blockSize: '100vh' }}>
          {view}
        </div>,
      ),
    )
    this.show()
  }
}
