import { nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'

export class CellActionComponentAttributes extends attributes('CellActionComponentAttributes', {
  image_url: text.or(''),
  background_color: text.or('grayContentE'),
  right_icon_size: real.optional(),
}) {}

export class CellActionComponent extends record('CellActionComponent', {
  id: text,
  attributes: nested(CellActionComponentAttributes),
  events,
}) {}
