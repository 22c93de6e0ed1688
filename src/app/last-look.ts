import { after } from '../host-bridge/call-host'
import { files } from '../host-bridge/files'
import { topPage } from '../screen-kit/navigation/navigator'

/**
 * What the first page looked like when it was last seen stands in the element until the module can draw it. Nothing in it can be
 * pressed yet. Says whether there is any.
 */
export async function showLastLook(element: HTMLElement, opened: Promise<void>, late: Promise<void>) {
  if (await files.isEmpty()) return false // the first visit
  await opened
  // Whatever fails here is told by the page itself.
  const look = await Promise.race([findLook().catch(() => undefined), late])
  if (!look) return false
  const view = document.createElement('div')
  view.inert = true
  view.innerHTML = look // written by the module, for this user
  element.replaceChildren(view)
  await Promise.race([painted(), after(100)])
  return true
}

async function findLook() {
  const page = topPage()
  const styles = document.querySelector<HTMLLinkElement>('link[rel=preload][as=style]')
  if (!page?.route.lastLook || !page.session || !styles) return undefined
  const look = await page.route.lastLook(page, await page.session)
  if (look) await apply(styles)
  return look
}

/** The page names its styles, which else come with the code that draws. */
const apply = (styles: HTMLLinkElement) =>
  new Promise<unknown>((resolve, fail) => {
    Object.assign(styles, { rel: 'stylesheet', onload: resolve, onerror: fail })
  })

const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
