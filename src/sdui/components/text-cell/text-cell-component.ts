import { integer, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { styledText } from '../attribute-groups'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class TextCellComponentAttributes extends record('TextCellComponentAttributes', {
  right_header_text_color: text.optional(),
  left_icon_tint_color: text.optional(),
  right_header_text: text.optional(),
  ...styledText('header_text'),
  ...styledText('right_middle_text'),
  left_icon: text.optional(),
  middle_text_max_lines: integer.or(2),
  ...styledText('middle_text', 'label2', 'grayContentA'),
  right_icon: text.optional(),
  start_icon_size_mode: text.optional(),
}) {}

export class TextCellComponent extends componentRecord('TextCellComponent', {
  style,
  attributes: nested(TextCellComponentAttributes),
  events,
}) {}
