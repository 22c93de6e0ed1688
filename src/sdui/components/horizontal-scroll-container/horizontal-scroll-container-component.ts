import { boolean, nested, record, string } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord, components } from '../component'
import { style } from '../component-style'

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
