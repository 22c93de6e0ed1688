import { integer, nested, number, record } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { paddings } from '../parts/attribute-groups'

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
