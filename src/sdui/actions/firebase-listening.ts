import { RealtimeRequest } from '../../host-bridge/host-calls'
import { integer, nested, record, string } from '../../records'
import { FollowUpAction } from '../engine/action'
import type { SduiPageController } from '../engine/sdui-page-controller'
import { subscribeToStatuses } from './subscribe-to-statuses'

export class FirebaseListeningData extends record('FirebaseListeningData', {
  path: string,
  channel_name: string.default(''),
  /** In milliseconds. */
  timeout: integer.default(30000),
  fallback_timeout: nested(FollowUpAction).optional(),
}) {}

export class FirebaseListeningAction extends record('FirebaseListeningAction', {
  data: nested(FirebaseListeningData),
}) {
  run(sdui: SduiPageController) {
    const { path, channel_name: channelName, timeout, fallback_timeout } = this.data
    const { transaction_id, traceability_id } = sdui.pageState.requestConfig.params ?? {}
    subscribeToStatuses(sdui, new RealtimeRequest({ channelName, path, timeout }), {
      onSubscribeError: fallback_timeout?.action,
      correlationIds: { transaction_id, traceability_id },
    })
  }
}
