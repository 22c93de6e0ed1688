import { RealtimeRequest } from '../../host-bridge/host-calls'
import { integer, nested, record, text } from '../../records'
import { listenToStatuses } from '../page/listen-to-statuses'
import type { SduiPageController } from '../page/sdui-page-controller'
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
}) {
  run(sdui: SduiPageController) {
    const { path, channel_name: channelName, timeout, fallback_timeout } = this.data
    const { transaction_id, traceability_id } = sdui.requests.given ?? {}
    listenToStatuses(sdui, new RealtimeRequest({ channelName, path, timeout }), {
      failed: fallback_timeout?.action,
      marks: { transaction_id, traceability_id },
    })
  }
}
