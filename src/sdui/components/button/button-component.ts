import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'

export class ButtonComponentAttributes extends record('ButtonComponentAttributes', {
  form_id: string.optional(),
  text: string.default(''),
  type: string.default('primary'),
  size: string.default('large'),
  icon: string.optional(),
  is_form_type: boolean.default(true),
  icon_position: string.default('start'),
  button_state: string.default('active'),
  horizontal_margin: number.default(24),
  vertical_margin: number.default(0),
  background_color: string.optional(),
  text_color: string.optional(),
  disabled_background_color: string.optional(),
}) {}

export class ButtonComponent extends componentRecord('ButtonComponent', {
  attributes: nested(ButtonComponentAttributes),
  events,
}) {}
