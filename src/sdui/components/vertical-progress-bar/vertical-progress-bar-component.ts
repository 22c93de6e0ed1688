import { nested, real, record, text } from '../../../records'
import { componentRecord, components } from '../component'

export class VerticalProgressBarComponentAttributes extends record('VerticalProgressBarComponentAttributes', {
  percentage: real.or(0),
  bar_color: text.or('brandB'),
  horizontal_margin: real.or(0),
}) {}

export class VerticalProgressBarComponent extends componentRecord('VerticalProgressBarComponent', {
  type: text,
  attributes: nested(VerticalProgressBarComponentAttributes),
  content: components,
}) {}
