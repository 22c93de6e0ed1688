import { createRoot } from 'react-dom/client'

/**
 * Until the module has something to show, the element shows what the page itself has brought. The module is drawn out of sight
 * meanwhile, which spares the user each step and the phone the work of showing it.
 */
export function behindFirstView(element: HTMLElement) {
  const firstView = [...element.childNodes]
  const stage = element.appendChild(document.createElement('div'))
  stage.style.visibility = 'hidden' // but laid out, so that less is left to do when it is shown
  return {
    root: createRoot(stage),
    show() {
      stage.style.visibility = ''
      for (const node of firstView) node.remove()
    },
  }
}
