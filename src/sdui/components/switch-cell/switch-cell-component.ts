import { boolean, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { formFieldAttributes, styledText } from '../parts/attribute-groups'

/** The texts for the on and off states of a switch. */
export class SwitchCellValue extends record('SwitchCellValue', { true: string, false: string }) {}

export class SwitchCellComponentAttributes extends record('SwitchCellComponentAttributes', {
  ...formFieldAttributes,
  ...styledText('header_text', 'caption2', 'grayContentA'),
  ...styledText('bottom_text', 'caption4', 'grayContentB'),
  toggled: boolean.default(false),
  options: nested(SwitchCellValue).optional(),
  has_divider: boolean.default(false),
}) {}

export class SwitchCellComponent extends componentRecord('SwitchCellComponent', {
  attributes: nested(SwitchCellComponentAttributes),
  events,
}) {}
