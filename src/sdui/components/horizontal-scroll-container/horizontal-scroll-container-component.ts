import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord, components } from '../component'
import { style } from '../component-style'

export class HorizontalScrollContainerComponentAttributes extends record(
  'HorizontalScrollContainerComponentAttributes',
  { show_shadow: flag.optional(), shadow_color: text.optional() },
) {}

export class HorizontalScrollContainerComponent extends componentRecord('HorizontalScrollContainerComponent', {
  style,
  attributes: nested(HorizontalScrollContainerComponentAttributes),
  content: components,
  events,
}) {}
