import { array, nested, record, string } from '../../../records'
import { ComponentEvent } from '../../events/component-event'
import { components } from '../component'

/** A sheet that a page brings along, or that the backend sends when it is opened. */
export class ContainerModal extends record('ContainerModal', {
  content: components,
  id: string.optional(),
  events: array(nested(ComponentEvent)).optional(),
}) {}
