import { nested } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { ContainerComponentAttributes } from '../container/container-component'
import { style } from '../tokens/component-style'

export class CollapsableContainerComponent extends componentRecord('CollapsableContainerComponent', {
  style,
  attributes: nested(ContainerComponentAttributes),
  content: components,
  collapsable_content: components,
  events,
}) {}
