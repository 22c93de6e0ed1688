import { loadStylesheet } from '../code-loading/load-stylesheet'
import { delay } from '../host-bridge/call-host'
import { files } from '../host-bridge/files'
import { navigation, topPage } from '../screen-kit/navigation/navigator'
import type { Page } from '../screen-kit/navigation/page'

/** Shows HTML that was saved during an earlier visit until React has rendered the page. Returns undefined if there is none. */
export async function showSnapshot(element: HTMLElement, pageOpened: Promise<void>, timeout: Promise<void>) {
  const timedOut = timeout.then(() => true)
  if (await Promise.race([files.isEmpty(), timedOut])) return undefined // the first start on this device
  await pageOpened
  const page = topPage()
  // Ignores errors, because the rendered page will show them.
  const snapshot = page && (await Promise.race([loadSnapshot(page).catch(() => undefined), timeout]))
  if (!snapshot || !(await loadStyles(timedOut)) || !page.isVisible) return undefined
  const view = document.createElement('div')
  view.inert = true // the buttons don't work yet
  view.append(...snapshot.childNodes)
  const skeleton = [...element.childNodes]
  element.replaceChildren(view)
  const pageHidden = new Promise<void>(resolve => {
    const unsubscribe = navigation.subscribe(() => {
      if (page.isVisible) return
      unsubscribe()
      view.replaceWith(...skeleton) // has no effect if the rendered page has already replaced the snapshot
      resolve()
    })
  })
  // Fades the snapshot after 2 seconds, to show that the page isn't ready yet.
  delay(2000).then(() => view.animate({ opacity: 0.5 }, { duration: 300, fill: 'forwards' }))
  await Promise.race([nextPaint(), delay(100)])
  return { pageHidden }
}

const loadSnapshot = async (page: Page) => page.session && page.route.snapshot?.(page, await page.session)

/** Applies the preloaded stylesheet, so that saved HTML is styled before React has loaded. Returns false after an error or a timeout. */
async function loadStyles(timedOut: Promise<boolean>) {
  const preload = document.querySelector<HTMLLinkElement>('link[rel=preload][as=style]')
  if (!preload) return false
  const loaded = loadStylesheet(preload.href).then(
    () => true,
    () => false,
  )
  return Promise.race([loaded, timedOut.then(() => false)])
}

const nextPaint = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
