import { array, boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { ComponentEvent, events } from '../../engine/component-event'
import { formFieldAttributes } from '../parts/attribute-groups'

export class RadioOption extends record('RadioOption', {
  text: string,
  value: string,
  checked: boolean.default(false),
  has_divider: boolean.default(false),
  vertical_padding: number.default(0),
  events: array(nested(ComponentEvent)).optional(),
}) {}

export class RadioGroupComponentAttributes extends record('RadioGroupComponentAttributes', {
  ...formFieldAttributes,
  options: array(nested(RadioOption)).default([]),
  horizontal_margin: number.default(0),
  vertical_margin: number.default(0),
  is_right_text: boolean.default(true),
  text_style: string.default('caption2'),
  is_full_element_click: boolean.default(false),
}) {}

export class RadioGroupComponent extends componentRecord('RadioGroupComponent', {
  type: string,
  attributes: nested(RadioGroupComponentAttributes),
  events,
}) {}
