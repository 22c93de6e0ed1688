import { flag, nested, real, record, text } from '../../../records'
import { paddings, styledText } from '../attribute-groups'
import { componentRecord, components } from '../component'

export class WheelLeftTypeAttributes extends record('WheelLeftTypeAttributes', {
  ...styledText('text', 'caption2', 'inkStrong'),
  text_align: text.or('left'),
  ...styledText('medium_text', 'caption2', 'inkStrong'),
  medium_text_align: text.or('left'),
  ...styledText('last_text', 'caption2', 'inkStrong'),
  last_text_align: text.or('left'),
}) {}

export class ProgressWheelComponentAttributes extends record('ProgressWheelComponentAttributes', {
  percentage: real,
  ...styledText('text', 'footnote1', 'brandB'),
  bar_color: text.or('brandB'),
  background_color: text.or('grayContentD'),
  size: real.or(50),
  horizontal_margin: real.or(0),
  vertical_margin: real.or(0),
  is_centered_progress: flag.or(false),
  wheel_left_type_attrs: nested(WheelLeftTypeAttributes).optional(),
  ...paddings(real.optional()),
}) {}

export class ProgressWheelComponent extends componentRecord('ProgressWheelComponent', {
  type: text,
  attributes: nested(ProgressWheelComponentAttributes),
  content: components,
}) {}
