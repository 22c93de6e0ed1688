import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { styledText } from '../attribute-groups'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class ButtonCellComponentAttributes extends record('ButtonCellComponentAttributes', {
  ...styledText('header_text', 'caption1', 'primaryB'),
  header_text: text,
  button_text: text,
  ...styledText('middle_text', 'caption1', 'primaryB'),
  ...styledText('bottom_text', 'caption1', 'primaryB'),
  button_text_color: text.or('primaryA'),
  button_stroke_color: text.or('grayContentE'),
  button_background_color: text.or('brandB'),
  remove_button_padding: flag.optional(),
  icon_url: text.optional(),
  icon_tint_color: text.or('primaryB'),
}) {}

export class ButtonCellComponent extends componentRecord('ButtonCellComponent', {
  style,
  attributes: nested(ButtonCellComponentAttributes),
  events,
}) {}
