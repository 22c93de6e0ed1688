import { nested, number, record } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord, components } from '../component'
import { style } from '../component-style'

export class ProgressCarouselComponentAttributes extends record('ProgressCarouselComponentAttributes', {
  transition_time: number.default(0),
}) {}

export class ProgressCarouselComponent extends componentRecord('ProgressCarouselComponent', {
  style,
  attributes: nested(ProgressCarouselComponentAttributes).optional(),
  content: components,
  events,
}) {}
