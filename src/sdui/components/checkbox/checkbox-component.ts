import { flag, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { formField, styledText } from '../attribute-groups'
import { componentRecord } from '../component'

export class CheckboxComponentAttributes extends record('CheckboxComponentAttributes', {
  ...formField,
  is_enabled: flag.or(true),
  enabled_color: text.or('primaryB'),
  disabled_color: text.or('grayContentC'),
  enabled_check_color: text.or('primaryA'),
  disabled_check_color: text.or('primaryA'),
  is_checked: flag.or(false),
  ...styledText('text', 'caption4', 'grayContentA'),
  text: text.or(''),
  horizontal_margin: real.or(0),
}) {}

export class CheckboxComponent extends componentRecord('CheckboxComponent', {
  attributes: nested(CheckboxComponentAttributes),
  events,
}) {}
