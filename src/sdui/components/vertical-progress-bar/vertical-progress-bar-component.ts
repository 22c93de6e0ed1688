import { nested, real, record, text } from '../../../records'
import { attributes } from '../attribute-groups'
import { components } from '../component'

export class VerticalProgressBarComponentAttributes extends attributes('VerticalProgressBarComponentAttributes', {
  percentage: real.or(0),
  bar_color: text.or('brandB'),
  horizontal_margin: real.or(0),
}) {}

export class VerticalProgressBarComponent extends record('VerticalProgressBarComponent', {
  id: text,
  type: text,
  attributes: nested(VerticalProgressBarComponentAttributes),
  content: components,
}) {}
