import { RealtimeRequest } from '../../host-bridge/host-calls'
import { dictionary, integer, nested, record, string, unknown } from '../../records'
import type { Values } from '../forms/form-store'
import type { SduiPageController, SendResult } from '../page/sdui-page-controller'
import type { SduiModal } from '../page/sdui-page-state'
import { subscribeToStatuses } from '../page/subscribe-to-statuses'
import { action, FollowUpAction } from './action'
import { nullable, sendBackendRequest, showDoneAlert } from './send-backend-request'

export class FirebaseRequestData extends record('FirebaseRequestData', {
  path: string,
  method: string,
  channel_name: string,
  /** Milliseconds. */
  timeout: integer,
  fallback: nested(FollowUpAction),
  fallback_timeout: nested(FollowUpAction),
  params: dictionary(unknown).optional(),
}) {}

export class FirebaseRequestAction extends record('FirebaseRequestAction', { data: nested(FirebaseRequestData) }) {
  async send(sdui: SduiPageController, extra?: Values): Promise<SendResult> {
    const { path, method, params, channel_name: channelName, timeout, fallback, fallback_timeout } = this.data
    const { modal } = sdui.view.getState()
    const waiting = modal && { name: modal.name, loading: true }
    if (modal) sdui.view.setState({ modal: waiting })
    // Unless something else has come to stand in the sheet meanwhile, or the user has closed it.
    const leaveSheet = (left?: SduiModal) => {
      if (modal && sdui.view.getState().modal === waiting) sdui.view.setState({ modal: left })
    }
    const [refused, silent] = [fallback.action, fallback_timeout.action]
    try {
      const question = {
        api: sdui.shared.requests.api,
        method,
        path,
        values: params ?? extra,
        headers: sdui.shared.locationHeaders,
      }
      const reply = await sendBackendRequest(sdui, { ...question, refused, silent }, nullable(SduiRealtimeStartReply))
      if (reply?.path) {
        // Also under another page: the word may come before that has gone.
        const topic = new RealtimeRequest({ channelName, path: reply.path, timeout })
        const ends = { silent, failed: silent, marks: marksOf(question.values, reply) }
        const { next, failure } = await subscribeToStatuses(sdui, topic, ends)
        return { next: next?.finally(leaveSheet), failure }
      }
      const goOn = async () => {
        await sdui.page.untilVisible()
        return reply?.action ? sdui.run(reply.action) : showDoneAlert()
      }
      return { next: goOn().finally(leaveSheet) }
    } catch (error) {
      leaveSheet(modal)
      throw error
    }
  }
}

/** The backend's reply: the realtime topic to listen to, or an action to run at once. */
export class SduiRealtimeStartReply extends record('SduiRealtimeStartReply', {
  path: string.optional(),
  action: action.optional(),
  transaction_id: unknown.optional(),
  traceability_id: unknown.optional(),
}) {}

/** The backend names an order in its reply, if not by what the page has sent. */
const marksOf = (values: Values = {}, reply: SduiRealtimeStartReply) => ({
  transaction_id: reply.transaction_id ?? values.transaction_id,
  traceability_id: reply.traceability_id ?? values.traceability_id,
})
