import { integer, nested, record, text } from '../../../records'
import { attributes } from '../attribute-groups'

export class SpacerComponentAttributes extends attributes('SpacerComponentAttributes', { flex: integer.or(1) }) {}

export class SpacerComponent extends record('SpacerComponent', {
  id: text,
  attributes: nested(SpacerComponentAttributes),
}) {}
