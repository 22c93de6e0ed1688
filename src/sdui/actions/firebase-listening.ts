import { RealtimeRequest } from '../../host-bridge/host-calls'
import { integer, nested, record, string } from '../../records'
import { actionRecord, FollowUpAction } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { subscribeToStatuses } from './subscribe-to-statuses'

export class FirebaseListeningData extends record('FirebaseListeningData', {
  path: string,
  channel_name: string.default(''),
  /** In milliseconds. */
  timeout: integer.default(30000),
  fallback_timeout: nested(FollowUpAction).optional(),
}) {}

export class FirebaseListeningAction extends actionRecord('FirebaseListeningAction', {
  data: nested(FirebaseListeningData),
}) {
  override get isRepeatable() {
    return true
  }

  override run(context: ActionContext) {
    const { path, channel_name: channelName, timeout, fallback_timeout } = this.data
    const { transaction_id, traceability_id } = context.sdui.pageState.requestConfig.params ?? {}
    subscribeToStatuses(context, new RealtimeRequest({ channelName, path, timeout }), {
      onSubscribeError: fallback_timeout?.action,
      correlationIds: { transaction_id, traceability_id },
    })
  }
}
