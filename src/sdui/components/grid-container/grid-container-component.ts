import { integer, nested, real, record } from '../../../records'
import { paddings } from '../attribute-groups'
import { componentRecord, components } from '../component'

export class GridContainerComponentAttributes extends record('GridContainerComponentAttributes', {
  columns: integer.or(2),
  ...paddings(real.optional()),
  aspect_ratio: real.optional(),
  cross_axis_spacing: real.optional(),
  main_axis_spacing: real.optional(),
}) {}

export class GridContainerComponent extends componentRecord('GridContainerComponent', {
  attributes: nested(GridContainerComponentAttributes),
  content: components,
}) {}
