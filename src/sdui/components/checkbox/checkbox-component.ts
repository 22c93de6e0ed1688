import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { formFieldAttributes, styledText } from '../parts/attribute-groups'

export class CheckboxComponentAttributes extends record('CheckboxComponentAttributes', {
  ...formFieldAttributes,
  is_enabled: boolean.default(true),
  enabled_color: string.default('primaryB'),
  disabled_color: string.default('grayContentC'),
  enabled_check_color: string.default('primaryA'),
  disabled_check_color: string.default('primaryA'),
  is_checked: boolean.default(false),
  ...styledText('text', 'caption4', 'grayContentA'),
  text: string.default(''),
  horizontal_margin: number.default(0),
}) {}

export class CheckboxComponent extends componentRecord('CheckboxComponent', {
  attributes: nested(CheckboxComponentAttributes),
  events,
}) {}
