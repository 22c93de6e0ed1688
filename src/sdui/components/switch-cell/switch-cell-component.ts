import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { formField, styledText } from '../attribute-groups'
import { componentRecord } from '../component'

/** What the user reads for each position of the switch. */
export class SwitchCellValue extends record('SwitchCellValue', { true: text, false: text }) {}

export class SwitchCellComponentAttributes extends record('SwitchCellComponentAttributes', {
  ...formField,
  ...styledText('header_text', 'caption2', 'grayContentA'),
  ...styledText('bottom_text', 'caption4', 'grayContentB'),
  toggled: flag.or(false),
  options: nested(SwitchCellValue).optional(),
  has_divider: flag.or(false),
}) {}

export class SwitchCellComponent extends componentRecord('SwitchCellComponent', {
  attributes: nested(SwitchCellComponentAttributes),
  events,
}) {}
