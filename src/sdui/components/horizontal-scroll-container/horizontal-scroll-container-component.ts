import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { components } from '../component'
import { style } from '../component-style'

export class HorizontalScrollContainerComponentAttributes extends attributes(
  'HorizontalScrollContainerComponentAttributes',
  { show_shadow: flag.optional(), shadow_color: text.optional() },
) {}

export class HorizontalScrollContainerComponent extends record('HorizontalScrollContainerComponent', {
  id: text,
  style,
  attributes: nested(HorizontalScrollContainerComponentAttributes),
  content: components,
  events,
}) {}
