import { list, nested, record, text } from '../../../records'
import { ComponentEvent, events } from '../../events/component-event'
import { formField, styledText } from '../attribute-groups'
import { componentRecord } from '../component'

export class PickerItem extends record('PickerItem', {
  text,
  value: text,
  event: nested(ComponentEvent).optional(),
}) {}

export class PickerCellComponentAttributes extends record('PickerCellComponentAttributes', {
  ...formField,
  ...styledText('header_text', 'caption2', 'grayContentA'),
  header_text: text.or(''),
  picker_list: list(nested(PickerItem)).or([]),
  ...styledText('bottom_text', 'caption4', 'grayContentB'),
  right_icon: text.optional(),
  subtitle_picker_modal: text.optional(),
  value: text.or(''),
}) {}

export class PickerCellComponent extends componentRecord('PickerCellComponent', {
  attributes: nested(PickerCellComponentAttributes),
  events,
}) {}
