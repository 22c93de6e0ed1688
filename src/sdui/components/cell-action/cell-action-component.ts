import { nested, number, record, string } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'

export class CellActionComponentAttributes extends record('CellActionComponentAttributes', {
  image_url: string.default(''),
  background_color: string.default('grayContentE'),
  right_icon_size: number.optional(),
}) {}

export class CellActionComponent extends componentRecord('CellActionComponent', {
  attributes: nested(CellActionComponentAttributes),
  events,
}) {}
