import { flag, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'

export class ButtonComponentAttributes extends record('ButtonComponentAttributes', {
  form_id: text.optional(),
  text: text.or(''),
  type: text.or('primary'),
  size: text.or('large'),
  icon: text.optional(),
  is_form_type: flag.or(true),
  icon_position: text.or('start'),
  button_state: text.or('active'),
  horizontal_margin: real.or(24),
  vertical_margin: real.or(0),
  background_color: text.optional(),
  text_color: text.optional(),
  disabled_background_color: text.optional(),
}) {}

export class ButtonComponent extends componentRecord('ButtonComponent', {
  attributes: nested(ButtonComponentAttributes),
  events,
}) {}
