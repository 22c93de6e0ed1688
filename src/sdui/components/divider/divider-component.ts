import { boolean, nested, number, record, string } from '../../../records'
import { paddings } from '../attribute-groups'
import { componentRecord } from '../component'

export class DividerComponentAttributes extends record('DividerComponentAttributes', {
  thickness: number.optional(),
  color: string.optional(),
  is_vertical: boolean.default(false),
  ...paddings(number.default(0)),
}) {}

export class DividerComponent extends componentRecord('DividerComponent', {
  attributes: nested(DividerComponentAttributes),
}) {}
