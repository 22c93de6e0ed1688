import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { paddings, styledText } from '../parts/attribute-groups'

export class WheelLeftTypeAttributes extends record('WheelLeftTypeAttributes', {
  ...styledText('text', 'caption2', 'inkStrong'),
  text_align: string.default('left'),
  ...styledText('medium_text', 'caption2', 'inkStrong'),
  medium_text_align: string.default('left'),
  ...styledText('last_text', 'caption2', 'inkStrong'),
  last_text_align: string.default('left'),
}) {}

export class ProgressWheelComponentAttributes extends record('ProgressWheelComponentAttributes', {
  percentage: number,
  ...styledText('text', 'footnote1', 'brandB'),
  bar_color: string.default('brandB'),
  background_color: string.default('grayContentD'),
  size: number.default(50),
  horizontal_margin: number.default(0),
  vertical_margin: number.default(0),
  is_centered_progress: boolean.default(false),
  wheel_left_type_attrs: nested(WheelLeftTypeAttributes).optional(),
  ...paddings(number.optional()),
}) {}

export class ProgressWheelComponent extends componentRecord('ProgressWheelComponent', {
  type: string,
  attributes: nested(ProgressWheelComponentAttributes),
  content: components,
}) {}
