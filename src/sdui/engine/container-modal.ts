import { array, nested, record, string } from '../../records'
import { type ComponentConfig, components, descendants } from './component'
import { ComponentEvent } from './component-event'

/** A modal, shown as a bottom sheet. */
export class ContainerModal extends record('ContainerModal', {
  content: components,
  id: string.optional(),
  events: array(nested(ComponentEvent)).optional(),
}) {}

/** Yields the modals of a page. */
export function* getModals(root: ComponentConfig): Generator<ContainerModal> {
  for (const component of descendants(root)) yield* modalsOf(component)
}

export const modalsOf = (component: ComponentConfig) =>
  (component as { readonly modals?: readonly ContainerModal[] }).modals ?? []
