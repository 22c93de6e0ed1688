import type { QueryClient } from '@tanstack/react-query'
import { files } from '../../host-bridge/files'
import type { PayHomeEdition } from './edition'
import { fileIn, savedPath } from './home-view'

/** What the home looked like when its owner last saw it, as HTML, under the same conditions as the saved home itself. */
export async function lastLook(queries: QueryClient, edition: PayHomeEdition, owner: string) {
  const path = await queries.fetchQuery(savedPath(edition))
  const file = path ? await files.read(`${path}.html`) : undefined
  return typeof file?.content === 'string' && file.note === noteFor(owner) ? file.content : undefined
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
  const clone = home.cloneNode(true) as HTMLElement // as `home` is
  for (const sheet of clone.querySelectorAll('dialog')) sheet.remove()
  let html: Node = clone
  for (let frame = home.parentElement; frame && !frame.dataset.stage; frame = frame.parentElement) {
    const copy = frame.cloneNode()
    copy.appendChild(html)
    html = copy
  }
  const rules = document.adoptedStyleSheets.flatMap(({ cssRules }) => Array.from(cssRules, ({ cssText }) => cssText))
  const styles = document.createElement('style')
  styles.textContent = ['[inert] img { visibility: hidden }', ...rules].join('')
  const look = document.createElement('div')
  look.append(styles, html)
  // Pictures would hold up the texts, and what somebody has typed isn't for the next visit.
  const nothing = 'linear-gradient(transparent, transparent)'
  return look.innerHTML.replace(/ (src|value)="[^"]*"/g, '').replace(/url\(.*?\)/g, nothing)
}
