import { array, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { ComponentEvent, events } from '../../engine/component-event'
import { formFieldAttributes, styledText } from '../parts/attribute-groups'

export class PickerItem extends record('PickerItem', {
  text: string,
  value: string,
  event: nested(ComponentEvent).optional(),
}) {}

export class PickerCellComponentAttributes extends record('PickerCellComponentAttributes', {
  ...formFieldAttributes,
  ...styledText('header_text', 'caption2', 'grayContentA'),
  header_text: string.default(''),
  picker_list: array(nested(PickerItem)).default([]),
  ...styledText('bottom_text', 'caption4', 'grayContentB'),
  right_icon: string.optional(),
  subtitle_picker_modal: string.optional(),
  value: string.default(''),
}) {}

export class PickerCellComponent extends componentRecord('PickerCellComponent', {
  attributes: nested(PickerCellComponentAttributes),
  events,
}) {}
