import { nested, number, record } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class SpacingComponentAttributes extends record('SpacingComponentAttributes', { height: number.optional() }) {}

export class SpacingComponent extends componentRecord('SpacingComponent', {
  style: style.optional(),
  attributes: nested(SpacingComponentAttributes).optional(),
  events,
}) {}
