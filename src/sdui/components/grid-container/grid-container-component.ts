import { integer, nested, real, record, text } from '../../../records'
import { attributes, paddings } from '../attribute-groups'
import { components } from '../component'

export class GridContainerComponentAttributes extends attributes('GridContainerComponentAttributes', {
  columns: integer.or(2),
  ...paddings(real.optional()),
  aspect_ratio: real.optional(),
  cross_axis_spacing: real.optional(),
  main_axis_spacing: real.optional(),
}) {}

export class GridContainerComponent extends record('GridContainerComponent', {
  id: text,
  attributes: nested(GridContainerComponentAttributes),
  content: components,
}) {}
