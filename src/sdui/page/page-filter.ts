import { createContext } from 'react'
import { formatValue } from '../../records'
import { isForm } from '../actions/filter'
import type { ComponentConfig } from '../component-config'
import { ChipGroupComponent, type ChipGroupComponentAttributes } from '../components/chip-group/chip-group-component'
import { descendants } from '../components/component'
import { ContainerComponent } from '../components/container/container-component'

interface PageFilter {
  /** What it chooses from: the content of the page's container. Of containers in each other, the outer one counts. */
  readonly content: readonly ComponentConfig[]
  /** What the page is filtered by until something is chosen: the first of its chips. */
  readonly start?: readonly string[]
}

export const CurrentPageFilter = createContext<PageFilter>({ content: [] })

export function pageFilterOf(root: ComponentConfig): PageFilter {
  let content: readonly ComponentConfig[] | undefined
  let chips: ChipGroupComponentAttributes | undefined
  for (const component of descendants(root)) {
    if (component instanceof ContainerComponent && isPage(component)) content ??= component.content
    if (component instanceof ChipGroupComponent && component.attributes.is_filterable) chips ??= component.attributes
    if (content && chips) return { content, start: isForm(content) ? undefined : startOf(chips) }
  }
  return { content: content ?? [] }
}

const isPage = ({ toolbar, attributes }: ContainerComponent) =>
  toolbar !== undefined || attributes.needs_vertical_container

function startOf({ chips, mode }: ChipGroupComponentAttributes) {
  const toggled = chips.filter(({ toggled }) => toggled)
  const first = mode === 'single' || toggled.length === 0 ? [toggled[0] ?? chips[0]] : toggled
  return first.flatMap(chip => (chip ? formatValue(chip.value) : []))
}
