import { integer, nested, record, text } from '../../records'
import { FollowUpAction } from './action'

export class FirebaseListeningData extends record('FirebaseListeningData', {
  path: text,
  channel_name: text.or(''),
  /** Milliseconds. */
  timeout: integer.or(30000),
  fallback_timeout: nested(FollowUpAction).optional(),
}) {}

export class FirebaseListeningAction extends record('FirebaseListeningAction', {
  data: nested(FirebaseListeningData),
}) {}
