import { createContext } from 'react'
import { formatValue } from '../../../records'
import { isForm } from '../../actions/filter'
import { descendants } from '../../engine/component'
import type { ComponentConfig } from '../../page/component-config'
import { ChipGroupComponent, type ChipGroupComponentAttributes } from '../chip-group/chip-group-component'
import { ContainerComponent } from '../container/container-component'

interface PageFilter {
  /** The part of the page that is filtered, without the toolbar and the footer. */
  readonly content: readonly ComponentConfig[]
  /** Filters the page before the user selects a chip: only components that contain one of these texts are shown. */
  readonly initialFilter?: readonly string[]
}

export const PageFilterContext = createContext<PageFilter>({ content: [] })

/** Finds the content that the user can filter with chips, and the texts of the initially selected chips. */
export function getPageFilter(root: ComponentConfig): PageFilter {
  let content: readonly ComponentConfig[] | undefined
  let chips: ChipGroupComponentAttributes | undefined
  for (const component of descendants(root)) {
    if (component instanceof ContainerComponent && isPageContainer(component)) content ??= component.content
    if (component instanceof ChipGroupComponent && component.attributes.is_filterable) chips ??= component.attributes
    if (content && chips) return { content, initialFilter: isForm(content) ? undefined : getInitialFilter(chips) }
  }
  return { content: content ?? [] }
}

const isPageContainer = ({ toolbar, attributes }: ContainerComponent) =>
  toolbar !== undefined || attributes.needs_vertical_container

function getInitialFilter({ chips, mode }: ChipGroupComponentAttributes) {
  const toggled = chips.filter(({ toggled }) => toggled)
  const selected = mode === 'single' || toggled.length === 0 ? [toggled[0] ?? chips[0]] : toggled
  return selected.flatMap(chip => (chip ? formatValue(chip.value) : []))
}
