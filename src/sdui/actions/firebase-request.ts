import { anything, integer, map, nested, record, text } from '../../records'
import { action, FollowUpAction } from './action'

export class FirebaseRequestData extends record('FirebaseRequestData', {
  path: text,
  method: text,
  channel_name: text,
  /** Milliseconds. */
  timeout: integer,
  fallback: nested(FollowUpAction),
  fallback_timeout: nested(FollowUpAction),
  params: map(anything).optional(),
}) {}

export class FirebaseRequestAction extends record('FirebaseRequestAction', { data: nested(FirebaseRequestData) }) {}

/** The backend's reply: the realtime topic to listen to, or an action to run at once. */
export class SduiRealtimeStartReply extends record('SduiRealtimeStartReply', {
  path: text.optional(),
  action: action.optional(),
}) {}
