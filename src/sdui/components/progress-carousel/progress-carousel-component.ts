import { nested, number, record } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class ProgressCarouselComponentAttributes extends record('ProgressCarouselComponentAttributes', {
  transition_time: number.default(0),
}) {}

export class ProgressCarouselComponent extends componentRecord('ProgressCarouselComponent', {
  style,
  attributes: nested(ProgressCarouselComponentAttributes).optional(),
  content: components,
  events,
}) {}
