import { nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'

export class CellActionComponentAttributes extends record('CellActionComponentAttributes', {
  image_url: text.or(''),
  background_color: text.or('grayContentE'),
  right_icon_size: real.optional(),
}) {}

export class CellActionComponent extends componentRecord('CellActionComponent', {
  attributes: nested(CellActionComponentAttributes),
  events,
}) {}
