import { nested } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord, components } from '../component'
import { style } from '../component-style'
import { ContainerComponentAttributes } from '../container/container-component'

export class CollapsableContainerComponent extends componentRecord('CollapsableContainerComponent', {
  style,
  attributes: nested(ContainerComponentAttributes),
  content: components,
  collapsable_content: components,
  events,
}) {}
