import { nested, record, text } from '../../records'
import { FollowUpAction } from './action'

export class OpenUrlData extends record('OpenUrlData', {
  url_to_open: text,
  should_close_to_url: text.optional(),
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

export class OpenUrlAction extends record('OpenUrlAction', { data: nested(OpenUrlData) }) {}
