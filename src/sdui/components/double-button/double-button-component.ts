import { array, boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { ComponentEvent, events } from '../../engine/component-event'

export class DoubleButtonItem extends record('DoubleButtonItem', {
  text: string,
  event: nested(ComponentEvent),
  type: string.default('primary'),
  value: string.optional(),
  icon: string.optional(),
  button_state: string.default('active'),
  eventInfo: nested(ComponentEvent).optional(),
  button_size: string.optional(),
  button_text_color: string.optional(),
}) {}

export class DoubleButtonComponentAttributes extends record('DoubleButtonComponentAttributes', {
  form_id: string,
  buttons: array(nested(DoubleButtonItem)),
  is_form_type: boolean.default(true),
  orientation: string.default('horizontal'),
  horizontal_margin: number.default(24),
  vertical_margin: number.default(0),
  background_color: string.optional(),
  background_button_color: string.optional(),
}) {}

export class DoubleButtonComponent extends componentRecord('DoubleButtonComponent', {
  attributes: nested(DoubleButtonComponentAttributes),
  events,
}) {}
