import { nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { components } from '../component'
import { style } from '../component-style'
import { ContainerComponentAttributes } from '../container/container-component'

export class CollapsableContainerComponent extends record('CollapsableContainerComponent', {
  id: text,
  style,
  attributes: nested(ContainerComponentAttributes),
  content: components,
  collapsable_content: components,
  events,
}) {}
