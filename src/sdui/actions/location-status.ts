import { nested, record } from '../../records'
import { FollowUpAction } from './action'

export class LocationStatusData extends record('LocationStatusData', {
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

export class LocationStatusAction extends record('LocationStatusAction', { data: nested(LocationStatusData) }) {}
