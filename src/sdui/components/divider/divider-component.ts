import { flag, nested, real, record, text } from '../../../records'
import { attributes, paddings } from '../attribute-groups'

export class DividerComponentAttributes extends attributes('DividerComponentAttributes', {
  thickness: real.optional(),
  color: text.optional(),
  is_vertical: flag.or(false),
  ...paddings(real.or(0)),
}) {}

export class DividerComponent extends record('DividerComponent', {
  id: text,
  attributes: nested(DividerComponentAttributes),
}) {}
