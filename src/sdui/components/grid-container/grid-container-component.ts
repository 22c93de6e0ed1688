import { integer, nested, number, record } from '../../../records'
import { paddings } from '../attribute-groups'
import { componentRecord, components } from '../component'

export class GridContainerComponentAttributes extends record('GridContainerComponentAttributes', {
  columns: integer.default(2),
  ...paddings(number.optional()),
  aspect_ratio: number.optional(),
  cross_axis_spacing: number.optional(),
  main_axis_spacing: number.optional(),
}) {}

export class GridContainerComponent extends componentRecord('GridContainerComponent', {
  attributes: nested(GridContainerComponentAttributes),
  content: components,
}) {}
