import { currentCopyLanguage } from '../../copies/language'
import styles from './announce.module.css'

/**
 * Lets screen readers read a text that has appeared or changed somewhere else on the screen, such as a new amount. Replaces the previous
 * announcement.
 */
export function announce(text: string) {
  region?.remove()
  const newRegion = document.createElement('div')
  newRegion.setAttribute('role', 'status')
  newRegion.className = styles.region ?? ''
  // Everything outside of an open sheet is hidden from screen readers.
  const parent = [...document.querySelectorAll('dialog:modal')].at(-1) ?? document.body
  parent.append(newRegion)
  region = newRegion
  // Screen readers only notice a text that is added to an existing region.
  setTimeout(() => {
    newRegion.textContent = text
  }, 100)
  setTimeout(() => newRegion.remove(), 2000)
}
let region: HTMLElement | undefined

/** Announces the number of search results. `hasMore` is true if only a part of them has loaded. */
export const announceResults = (count: number, hasMore = false) =>
  announce(`${resultTexts.label[currentCopyLanguage]}: ${hasMore ? resultTexts.more[currentCopyLanguage] : ''}${count}`)

const resultTexts = {
  label: { es: 'Resultados', en: 'Results', pt: 'Resultados' },
  more: { es: 'más de ', en: 'more than ', pt: 'mais de ' },
}
