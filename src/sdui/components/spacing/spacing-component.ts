import { nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { style } from '../component-style'

export class SpacingComponentAttributes extends attributes('SpacingComponentAttributes', { height: real.optional() }) {}

export class SpacingComponent extends record('SpacingComponent', {
  id: text,
  style: style.optional(),
  attributes: nested(SpacingComponentAttributes).optional(),
  events,
}) {}
