import { integer, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { styledText } from '../parts/attribute-groups'
import { style } from '../tokens/component-style'

export class TextCellComponentAttributes extends record('TextCellComponentAttributes', {
  right_header_text_color: string.optional(),
  left_icon_tint_color: string.optional(),
  right_header_text: string.optional(),
  ...styledText('header_text'),
  ...styledText('right_middle_text'),
  left_icon: string.optional(),
  middle_text_max_lines: integer.default(2),
  ...styledText('middle_text', 'label2', 'grayContentA'),
  right_icon: string.optional(),
  start_icon_size_mode: string.optional(),
}) {}

export class TextCellComponent extends componentRecord('TextCellComponent', {
  style,
  attributes: nested(TextCellComponentAttributes),
  events,
}) {
  override get rowTexts() {
    const { header_text, middle_text } = this.attributes
    return [header_text, middle_text]
  }
}
