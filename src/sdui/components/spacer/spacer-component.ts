import { integer, nested, record } from '../../../records'
import { componentRecord } from '../../engine/component'

export class SpacerComponentAttributes extends record('SpacerComponentAttributes', { flex: integer.default(1) }) {}

export class SpacerComponent extends componentRecord('SpacerComponent', {
  attributes: nested(SpacerComponentAttributes),
}) {}
