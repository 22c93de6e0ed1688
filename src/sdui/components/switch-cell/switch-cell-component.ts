import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes, formField, styledText } from '../attribute-groups'

/** What the user reads for each position of the switch. */
export class SwitchCellValue extends record('SwitchCellValue', { true: text, false: text }) {}

export class SwitchCellComponentAttributes extends attributes('SwitchCellComponentAttributes', {
  ...formField,
  ...styledText('header_text', 'caption2', 'grayContentA'),
  ...styledText('bottom_text', 'caption4', 'grayContentC'),
  toggled: flag.or(false),
  options: nested(SwitchCellValue).optional(),
  has_divider: flag.or(false),
}) {}

export class SwitchCellComponent extends record('SwitchCellComponent', {
  id: text,
  attributes: nested(SwitchCellComponentAttributes),
  events,
}) {}
