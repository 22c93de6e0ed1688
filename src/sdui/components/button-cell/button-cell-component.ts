import { boolean, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { styledText } from '../parts/attribute-groups'
import { style } from '../tokens/component-style'

export class ButtonCellComponentAttributes extends record('ButtonCellComponentAttributes', {
  ...styledText('header_text', 'caption1', 'primaryB'),
  header_text: string,
  button_text: string,
  ...styledText('middle_text', 'caption1', 'primaryB'),
  ...styledText('bottom_text', 'caption1', 'primaryB'),
  button_text_color: string.default('primaryA'),
  button_stroke_color: string.default('grayContentE'),
  button_background_color: string.default('brandB'),
  remove_button_padding: boolean.optional(),
  icon_url: string.optional(),
  icon_tint_color: string.default('primaryB'),
}) {}

export class ButtonCellComponent extends componentRecord('ButtonCellComponent', {
  style,
  attributes: nested(ButtonCellComponentAttributes),
  events,
}) {}
