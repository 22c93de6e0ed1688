import { nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'

export class CellActionComponentAttributes extends record('CellActionComponentAttributes', {
  image_url: string.default(''),
  background_color: string.default('grayContentE'),
  right_icon_size: number.optional(),
}) {}

export class CellActionComponent extends componentRecord('CellActionComponent', {
  attributes: nested(CellActionComponentAttributes),
  events,
}) {}
