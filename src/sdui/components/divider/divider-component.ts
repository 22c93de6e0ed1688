import { flag, nested, real, record, text } from '../../../records'
import { paddings } from '../attribute-groups'
import { componentRecord } from '../component'

export class DividerComponentAttributes extends record('DividerComponentAttributes', {
  thickness: real.optional(),
  color: text.optional(),
  is_vertical: flag.or(false),
  ...paddings(real.or(0)),
}) {}

export class DividerComponent extends componentRecord('DividerComponent', {
  attributes: nested(DividerComponentAttributes),
}) {}
