import type { QueryClient } from '@tanstack/react-query'
import { files } from '../../host-bridge/files'
import type { PayHomeEdition } from './edition'
import { homeFilePath, savedHomePathQuery } from './home-queries'

/** What the home looked like when its owner last saw it, under the same conditions as the saved home itself. */
export async function loadSnapshot(queries: QueryClient, edition: PayHomeEdition, owner: string) {
  const path = await queries.fetchQuery(savedHomePathQuery(edition))
  const file = path ? await files.read(`${path}.html`) : undefined
  if (typeof file?.content !== 'string' || file.note !== snapshotNote(owner)) return undefined
  // A document of its own runs and loads nothing, whatever the file holds.
  const view = removeUnsafeContent(new DOMParser().parseFromString(file.content, 'text/html').body)
  for (const element of queryElements(view, '[data-style]')) element.style.cssText = element.dataset.style ?? ''
  for (const { dataset } of queryElements(view, '[data-rules]')) snapshotStyles.replaceSync(dataset.rules ?? '')
  document.adoptedStyleSheets.push(snapshotStyles)
  return view
}

/** Those of the last look. They say the same as the module's own, and may stay. */
const snapshotStyles = new CSSStyleSheet()

/** Keeps what the element looks like for the next start. */
export async function saveSnapshot({ folder }: PayHomeEdition, owner: string, home: HTMLElement) {
  try {
    await files.write(`${await homeFilePath(folder)}.html`, serialize(home), snapshotNote(owner))
  } catch {
    // The next start does without it.
  }
}

/** Another build may have other styles. */
const snapshotNote = (owner: string) => `${owner} ${import.meta.url}`

/** With the frames that it stands in, but without what else they hold, and with the styles that no file brings. */
function serialize(home: HTMLElement) {
  let view = home.cloneNode(true)
  for (let frame = home.parentElement; frame && !frame.dataset.renderer; frame = frame.parentElement) {
    const copy = frame.cloneNode()
    copy.appendChild(view)
    view = copy
  }
  const look = document.createElement('div')
  look.append(view)
  for (const { style } of queryElements(look, 'img')) style.visibility = 'hidden'
  // The page lets no text bring styles, so they are kept as data.
  for (const { style, dataset } of queryElements(look, '[style]')) {
    if (style.getPropertyValue('--picture')) style.setProperty('--picture', emptyImage)
    dataset.style = style.cssText
  }
  const own = document.adoptedStyleSheets
    .filter(sheet => sheet !== snapshotStyles)
    .flatMap(({ cssRules }) => [...cssRules])
  look.dataset.rules = own.map(({ cssText }) => cssText).join('')
  return removeUnsafeContent(look).outerHTML
}

/** Pictures would hold up the texts. */
const emptyImage = 'linear-gradient(transparent, transparent)'

const queryElements = (view: ParentNode, selector: string) => view.querySelectorAll<HTMLElement | SVGElement>(selector)

/** Leaves of a view only what is seen of it: nothing that could run, load or lead anywhere, and no sheet that stands open. */
function removeUnsafeContent(view: HTMLElement) {
  for (const element of view.querySelectorAll('*')) {
    if (!allowedElements.test(element.localName)) element.remove()
    else
      for (const name of element.getAttributeNames()) if (!allowedAttributes.test(name)) element.removeAttribute(name)
  }
  return view
}
const allowedElements =
  /^(div|span|p|h[1-6]|b|strong|em|i|br|hr|header|main|section|aside|footer|search|[uod]l|li|d[td]|button|label|input|img|svg|g|path|circle|rect)$/
const allowedAttributes =
  /^(class|role|type|checked|disabled|placeholder|(aria|data)-(?!url).*|viewBox|preserveAspectRatio|width|height|d|c?[xy]|r|fill|stroke.*|pathLength)$/
