import { flag, list, nested, real, record, text } from '../../../records'
import { ComponentEvent, events } from '../../events/component-event'
import { componentRecord } from '../component'

export class DoubleButtonItem extends record('DoubleButtonItem', {
  text,
  event: nested(ComponentEvent),
  type: text.or('primary'),
  value: text.optional(),
  icon: text.optional(),
  button_state: text.or('active'),
  eventInfo: nested(ComponentEvent).optional(),
  button_size: text.optional(),
  button_text_color: text.optional(),
}) {}

export class DoubleButtonComponentAttributes extends record('DoubleButtonComponentAttributes', {
  form_id: text,
  buttons: list(nested(DoubleButtonItem)),
  is_form_type: flag.or(true),
  orientation: text.or('horizontal'),
  horizontal_margin: real.or(24),
  vertical_margin: real.or(0),
  background_color: text.optional(),
  background_button_color: text.optional(),
}) {}

export class DoubleButtonComponent extends componentRecord('DoubleButtonComponent', {
  attributes: nested(DoubleButtonComponentAttributes),
  events,
}) {}
