import { nested, number, record } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class SpacingComponentAttributes extends record('SpacingComponentAttributes', { height: number.optional() }) {}

export class SpacingComponent extends componentRecord('SpacingComponent', {
  style: style.optional(),
  attributes: nested(SpacingComponentAttributes).optional(),
  events,
}) {}
