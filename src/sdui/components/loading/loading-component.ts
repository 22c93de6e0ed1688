import { nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'

export class LoadingDescriptionAttributes extends record('LoadingDescriptionAttributes', {
  description: string.default(''),
  text_color: string.default('coreGraysContentA'),
}) {}

export class LoadingComponentAttributes extends record('LoadingComponentAttributes', {
  color: string.default('foundationBrandB'),
  size: number.default(50),
  description_attributes: nested(LoadingDescriptionAttributes).optional(),
}) {}

export class LoadingComponent extends componentRecord('LoadingComponent', {
  attributes: nested(LoadingComponentAttributes).comparedByReference(),
  events,
}) {}
