import { boolean, nested, record, string } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class HorizontalScrollContainerComponentAttributes extends record(
  'HorizontalScrollContainerComponentAttributes',
  { show_shadow: boolean.optional(), shadow_color: string.optional() },
) {}

export class HorizontalScrollContainerComponent extends componentRecord('HorizontalScrollContainerComponent', {
  style,
  attributes: nested(HorizontalScrollContainerComponentAttributes),
  content: components,
  events,
}) {}
