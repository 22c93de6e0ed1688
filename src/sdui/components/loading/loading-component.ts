import { nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'

export class LoadingDescriptionAttributes extends record('LoadingDescriptionAttributes', {
  description: text.or(''),
  text_color: text.or('coreGraysContentA'),
}) {}

export class LoadingComponentAttributes extends record('LoadingComponentAttributes', {
  color: text.or('foundationBrandB'),
  size: real.or(50),
  description_attributes: nested(LoadingDescriptionAttributes).optional(),
}) {}

export class LoadingComponent extends componentRecord('LoadingComponent', {
  attributes: nested(LoadingComponentAttributes).byIdentity(),
  events,
}) {}
