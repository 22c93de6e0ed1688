import { array, nested, record, string } from '../../../records'
import { ComponentEvent } from '../../events/component-event'
import { components } from '../component'

/** A modal, shown as a bottom sheet. */
export class ContainerModal extends record('ContainerModal', {
  content: components,
  id: string.optional(),
  events: array(nested(ComponentEvent)).optional(),
}) {}
