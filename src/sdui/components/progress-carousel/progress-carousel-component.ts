import { nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { components } from '../component'
import { style } from '../component-style'

export class ProgressCarouselComponentAttributes extends attributes('ProgressCarouselComponentAttributes', {
  transition_time: real.or(0),
}) {}

export class ProgressCarouselComponent extends record('ProgressCarouselComponent', {
  id: text,
  style,
  attributes: nested(ProgressCarouselComponentAttributes).optional(),
  content: components,
  events,
}) {}
