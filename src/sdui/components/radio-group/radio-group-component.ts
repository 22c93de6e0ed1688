import { flag, list, nested, real, record, text } from '../../../records'
import { ComponentEvent, events } from '../../events/component-event'
import { formField } from '../attribute-groups'
import { componentRecord } from '../component'

export class RadioOption extends record('RadioOption', {
  text,
  value: text,
  checked: flag.or(false),
  has_divider: flag.or(false),
  vertical_padding: real.or(0),
  events: list(nested(ComponentEvent)).optional(),
}) {}

export class RadioGroupComponentAttributes extends record('RadioGroupComponentAttributes', {
  ...formField,
  options: list(nested(RadioOption)).or([]),
  horizontal_margin: real.or(0),
  vertical_margin: real.or(0),
  is_right_text: flag.or(true),
  text_style: text.or('caption2'),
  is_full_element_click: flag.or(false),
}) {}

export class RadioGroupComponent extends componentRecord('RadioGroupComponent', {
  type: text,
  attributes: nested(RadioGroupComponentAttributes),
  events,
}) {}
