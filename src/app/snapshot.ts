import { loadStylesheet } from '../code-loading/load-stylesheet'
import { delay } from '../host-bridge/call-host'
import { files } from '../host-bridge/files'
import { navigation, topPage } from '../screen-kit/navigation/navigator'
import type { Page } from '../screen-kit/navigation/page'

/**
 * What the first page looked like when it was last seen stands in the element until the module can draw it, or another page is
 * opened. Nothing in it can be pressed yet. Gives nothing if there is none, and else what ends when it is gone.
 */
export async function showSnapshot(element: HTMLElement, opened: Promise<void>, late: Promise<void>) {
  const isLate = late.then(() => true)
  if (await Promise.race([files.isEmpty(), isLate])) return undefined // the first start
  await opened
  const page = topPage()
  // Whatever fails here is told by the page itself.
  const look = page && (await Promise.race([loadSnapshot(page).catch(() => undefined), late]))
  if (!look || !(await hasStyles(isLate)) || !page.isCurrent) return undefined
  const view = document.createElement('div')
  view.inert = true
  view.append(...look.childNodes)
  const before = [...element.childNodes]
  element.replaceChildren(view)
  const gone = new Promise<void>(resolve => {
    const stop = navigation.subscribe(() => {
      if (page.isCurrent) return
      stop()
      view.replaceWith(...before) // unless the module has taken its place
      resolve()
    })
  })
  // Where the code takes long to come, nobody should take it for the home itself.
  delay(2000).then(() => view.animate({ opacity: 0.5 }, { duration: 300, fill: 'forwards' }))
  await Promise.race([painted(), delay(100)])
  return { gone }
}

const loadSnapshot = async (page: Page) => page.session && page.route.snapshot?.(page, await page.session)

/** The page names its styles, which else come with the code that draws. */
async function hasStyles(isLate: Promise<boolean>) {
  const named = document.querySelector<HTMLLinkElement>('link[rel=preload][as=style]')
  if (!named) return false
  const applied = loadStylesheet(named.href).then(
    () => true,
    () => false,
  )
  return Promise.race([applied, isLate.then(() => false)])
}

const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
