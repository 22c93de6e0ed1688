import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { paddings } from '../parts/attribute-groups'

export class DividerComponentAttributes extends record('DividerComponentAttributes', {
  thickness: number.optional(),
  color: string.optional(),
  is_vertical: boolean.default(false),
  ...paddings(number.default(0)),
}) {}

export class DividerComponent extends componentRecord('DividerComponent', {
  attributes: nested(DividerComponentAttributes),
}) {}
