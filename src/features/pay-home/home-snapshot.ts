import type { QueryClient } from '@tanstack/react-query'
import { files } from '../../host-bridge/files'
import { cachedHomePathQuery, homeFilePath } from './home-queries'
import type { PayHomeMarket } from './market'

/** Returns the saved HTML of the home page, if it is from the same user and the same build. */
export async function loadSnapshot(queryClient: QueryClient, market: PayHomeMarket, owner: string) {
  const path = await queryClient.fetchQuery(cachedHomePathQuery(market))
  const file = path ? await files.read(`${path}.html`) : undefined
  if (typeof file?.content !== 'string' || file.note !== snapshotId(owner)) return undefined
  // `DOMParser` creates an inert document, in which scripts don't run and images don't load.
  const view = removeUnsafeContent(new DOMParser().parseFromString(file.content, 'text/html').body)
  for (const element of queryElements(view, '[data-style]')) element.style.cssText = element.dataset.style ?? ''
  for (const { dataset } of queryElements(view, '[data-rules]')) snapshotStyles.replaceSync(dataset.rules ?? '')
  document.adoptedStyleSheets.push(snapshotStyles)
  return view
}

/** The CSS rules saved with the HTML, such as text colors. */
const snapshotStyles = new CSSStyleSheet()

/** Saves the HTML of the home page, to show it at the next start until React has loaded. */
export async function saveSnapshot({ folder }: PayHomeMarket, owner: string, home: HTMLElement) {
  try {
    await files.write(`${await homeFilePath(folder)}.html`, serialize(home), snapshotId(owner))
  } catch {
    // Ignores the error, because the next start can show a skeleton instead.
  }
}

/** Contains the URL of this build, because the HTML may not fit the CSS of another build. */
const snapshotId = (owner: string) => `${owner} ${import.meta.url}`

/** Returns the HTML of the home page, including its parent elements, because CSS selectors refer to them. */
function serialize(home: HTMLElement) {
  let view = home.cloneNode(true)
  for (let ancestor = home.parentElement; ancestor && !ancestor.dataset.renderer; ancestor = ancestor.parentElement) {
    const copy = ancestor.cloneNode()
    copy.appendChild(view)
    view = copy
  }
  const snapshot = document.createElement('div')
  snapshot.append(view)
  for (const { style } of queryElements(snapshot, 'img')) style.visibility = 'hidden'
  // The placeholders of pictures that are fading in would fade out again at the next start.
  for (const { previousElementSibling } of queryElements(snapshot, '[data-fading-in]')) previousElementSibling?.remove()
  // The Content Security Policy blocks `style` attributes in HTML, so the saved HTML contains them as data attributes.
  for (const { style, dataset } of queryElements(snapshot, '[style]')) {
    if (style.getPropertyValue('--picture')) style.setProperty('--picture', emptyImage)
    dataset.style = style.cssText
  }
  const generatedRules = document.adoptedStyleSheets
    .filter(sheet => sheet !== snapshotStyles)
    .flatMap(({ cssRules }) => [...cssRules])
  snapshot.dataset.rules = generatedRules.map(({ cssText }) => cssText).join('')
  return removeUnsafeContent(snapshot).outerHTML
}

/** Replaces background images in the saved HTML, because loading them would delay the text. */
const emptyImage = 'linear-gradient(transparent, transparent)'

const queryElements = (view: ParentNode, selector: string) => view.querySelectorAll<HTMLElement | SVGElement>(selector)

/** Removes everything that could run scripts, load files or open links. */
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
