import { createContext } from 'react'
import { normalizeText } from '../../design-system/text/normalize-text'
import { type ComponentConfig, descendants, type FieldAttributes } from './component'

interface PageFilter {
  /** The part of the page that is filtered. */
  readonly content: readonly ComponentConfig[]
  /** Used until the user selects a chip. */
  readonly initialFilter?: readonly string[]
}

export const PageFilterContext = createContext<PageFilter>({ content: [] })

/** Finds the content that the user can filter with chips, and the texts of the initially selected chips. */
export function getPageFilter(root: ComponentConfig): PageFilter {
  let content: PageFilter['content'] | undefined
  let initialFilter: PageFilter['initialFilter']
  for (const component of descendants(root)) {
    content ??= component.filteredContent
    initialFilter ??= component.initialFilter
    if (content && initialFilter) return { content, initialFilter: isForm(content) ? undefined : initialFilter }
  }
  return { content: content ?? [] }
}

/** Keeps the list rows whose title contains one of the `filter` texts, and components with inputs. */
export function filterComponents(components: readonly ComponentConfig[], filter: readonly string[]) {
  const texts = filter.map(normalizeText)
  return components.filter((component, index) => {
    if (index === 0 || texts.length === 0) return true
    const { rowTexts } = component
    if (!rowTexts) return [...descendants(component)].some(isInputOrFilter)
    const title = normalizeText(rowTexts.find(Boolean) ?? '')
    return texts.some(text => title.includes(text))
  })
}

const isInputOrFilter = (component: ComponentConfig) => component.isFilter || Boolean(getAttributes(component).form_id)

/** Returns true if the page contains inputs other than list rows and chips. */
export const isForm = (components: readonly ComponentConfig[]) =>
  components
    .flatMap(component => [...descendants(component)])
    .some(component => !component.rowTexts && !component.isFilter && getAttributes(component).is_required !== undefined)

const getAttributes = (component: ComponentConfig) =>
  (('attributes' in component && component.attributes) || {}) as FieldAttributes
