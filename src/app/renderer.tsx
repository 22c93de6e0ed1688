import '../design-system/tokens/base.css'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { PageLoader } from '../design-system/loader/page-loader'
import { ErrorBoundary } from '../screen-kit/error-boundary'
import { ErrorView } from '../screen-kit/error-view'
import { UndismissedSheets } from '../screen-kit/mutations/show-until-dismissed'
import { Pages } from '../screen-kit/navigation/pages'

// Loaded when a text first needs them, they would hold up the first drawing. The icons come first: words can be read without.
for (const family of ['OutlineIcons', 'FilledIcons', 'Nunito Sans Variable']) document.fonts.load(`1em "${family}"`)

/**
 * Where the module is drawn. Until it has something to show, the element shows what the page itself has brought: the module is
 * drawn out of sight meanwhile, which spares the user each step and the phone the work of showing it.
 */
export class Renderer {
  private readonly place: HTMLElement
  private readonly root

  constructor(private readonly element: HTMLElement) {
    this.place = element.appendChild(document.createElement('div'))
    this.place.dataset.renderer = 'true'
    this.place.style.visibility = 'hidden' // but laid out, so that less is left to do when it is shown
    this.root = createRoot(this.place, { onCaughtError: () => {} }) // whoever catches an error logs it, without secrets
  }

  /** Ends when they are drawn, and the browser hasn't shown it yet. */
  renderPages() {
    return new Promise<void>(drawn =>
      this.root.render(
        <>
          <Pages onRendered={drawn} />
          <ErrorBoundary name="Undismissed sheets" fallback={() => null}>
            <UndismissedSheets />
          </ErrorBoundary>
        </>,
      ),
    )
  }

  show() {
    this.place.style.visibility = ''
    this.element.replaceChildren(this.place)
  }

  showLoader() {
    this.showAlone(<PageLoader />)
  }

  showError(retry: () => unknown, exit: () => unknown) {
    this.showAlone(<ErrorView retry={retry} exit={exit} />)
  }

  close() {
    this.root.unmount()
  }

  private showAlone(view: React.ReactNode) {
    // At once, so that nothing empty is seen before it.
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
