import { nested, number, record, string } from '../../../records'
import { componentRecord, components } from '../../engine/component'

export class VerticalProgressBarComponentAttributes extends record('VerticalProgressBarComponentAttributes', {
  percentage: number.default(0),
  bar_color: string.default('brandB'),
  horizontal_margin: number.default(0),
}) {}

export class VerticalProgressBarComponent extends componentRecord('VerticalProgressBarComponent', {
  type: string,
  attributes: nested(VerticalProgressBarComponentAttributes),
  content: components,
}) {}
