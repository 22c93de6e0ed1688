import { nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'

export class LoadingDescriptionAttributes extends attributes('LoadingDescriptionAttributes', {
  description: text.or(''),
  text_color: text.or('coreGraysContentA'),
}) {}

export class LoadingComponentAttributes extends attributes('LoadingComponentAttributes', {
  color: text.or('foundationBrandB'),
  size: real.or(50),
  description_attributes: nested(LoadingDescriptionAttributes).optional(),
}) {}

export class LoadingComponent extends record('LoadingComponent', {
  id: text,
  attributes: nested(LoadingComponentAttributes).byIdentity(),
  events,
}) {}
