import { array, nested, record, string } from '../../records'
import { components } from './component'
import { ComponentEvent } from './component-event'

/** A modal, shown as a bottom sheet. */
export class ContainerModal extends record('ContainerModal', {
  content: components,
  id: string.optional(),
  events: array(nested(ComponentEvent)).optional(),
}) {}
