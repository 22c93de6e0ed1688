import type { QueryClient } from '@tanstack/react-query'
import { files } from '../../host-bridge/files'
import type { PayHomeEdition } from './edition'
import { fileIn, savedPath } from './home-view'

/** What the home looked like when its owner last saw it, under the same conditions as the saved home itself. */
export async function lastLook(queries: QueryClient, edition: PayHomeEdition, owner: string) {
  const path = await queries.fetchQuery(savedPath(edition))
  const file = path ? await files.read(`${path}.html`) : undefined
  if (typeof file?.content !== 'string' || file.note !== noteFor(owner)) return undefined
  // A document of its own runs and loads nothing, whatever the file holds.
  return still(new DOMParser().parseFromString(file.content, 'text/html').body)
}

/** Keeps what the element looks like for the start of the next visit. */
export async function keepLook({ folder }: PayHomeEdition, owner: string, home: HTMLElement) {
  try {
    await files.write(`${await fileIn(folder)}.html`, htmlOf(home), noteFor(owner))
  } catch {
    // The next visit begins without it.
  }
}

/** Another build may have other styles. */
const noteFor = (owner: string) => `${owner} ${import.meta.url}`

/** With the frames that it stands in, but without what else they hold, and with the styles that no file brings. */
function htmlOf(home: HTMLElement) {
  let view = home.cloneNode(true)
  for (let frame = home.parentElement; frame && !frame.dataset.stage; frame = frame.parentElement) {
    const copy = frame.cloneNode()
    copy.appendChild(view)
    view = copy
  }
  const rules = document.adoptedStyleSheets.flatMap(({ cssRules }) => Array.from(cssRules, ({ cssText }) => cssText))
  const styles = document.createElement('style')
  styles.textContent = withoutPictures + rules.join('')
  const look = document.createElement('div')
  look.append(view, styles) // before the view, they would be read as the document's
  return still(look).innerHTML
}

/** They would hold up the texts. */
const withoutPictures = `
  [inert] img { visibility: hidden }
  [inert] * { --picture: linear-gradient(transparent, transparent) !important }
`

/** Leaves of a view only what is seen of it: nothing that could run, load or lead anywhere, and no sheet that stands open. */
function still(view: HTMLElement) {
  for (const element of view.querySelectorAll('*')) {
    if (!seenElements.test(element.localName)) element.remove()
    else for (const name of element.getAttributeNames()) if (!seenAttributes.test(name)) element.removeAttribute(name)
  }
  return view
}
const seenElements =
  /^(div|span|p|h[1-6]|b|strong|em|i|br|hr|header|main|section|aside|footer|search|[uod]l|li|d[td]|button|label|input|img|svg|g|path|circle|rect|style)$/
const seenAttributes =
  /^(class|style|role|type|checked|disabled|placeholder|(aria|data)-(?!url).*|viewBox|preserveAspectRatio|width|height|d|c?[xy]|r|fill|stroke.*|pathLength)$/
