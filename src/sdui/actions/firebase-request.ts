import { RealtimeRequest } from '../../host-bridge/host-calls'
import { dictionary, integer, nested, record, string, unknown } from '../../records'
import { action, FollowUpAction } from '../engine/action'
import type { Values } from '../engine/form-store'
import type { SduiPageController, SendResult } from '../engine/sdui-page-controller'
import type { SduiModal } from '../engine/sdui-page-state'
import { nullableResponse, sendBackendRequest, showDoneAlert } from './send-backend-request'
import { subscribeToStatuses } from './subscribe-to-statuses'

export class FirebaseRequestData extends record('FirebaseRequestData', {
  path: string,
  method: string,
  channel_name: string,
  /** In milliseconds. */
  timeout: integer,
  /** Runs if the backend rejects the request. */
  fallback: nested(FollowUpAction),
  /** Runs after a timeout. */
  fallback_timeout: nested(FollowUpAction),
  params: dictionary(unknown).optional(),
}) {}

/** Sends a request whose result arrives later, as a realtime event. */
export class FirebaseRequestAction extends record('FirebaseRequestAction', { data: nested(FirebaseRequestData) }) {
  async send(sdui: SduiPageController, extraValues?: Values): Promise<SendResult> {
    const { path, method, params, channel_name: channelName, timeout, fallback, fallback_timeout } = this.data
    const { requestConfig, locationHeaders } = sdui.pageState
    const values = params ?? extraValues
    const [onRejected, onTimeout] = [fallback.action, fallback_timeout.action]

    const { modal } = sdui.view.getState()
    const loadingModal = modal && { name: modal.name, loading: true }
    if (modal) sdui.view.setState({ modal: loadingModal })
    /** Replaces the loading modal, if it is still open. */
    const replaceLoadingModal = (next?: SduiModal) => {
      if (modal && sdui.view.getState().modal === loadingModal) sdui.view.setState({ modal: next })
    }

    try {
      const response = await sendBackendRequest(
        sdui,
        { api: requestConfig.api, method, path, values, headers: locationHeaders, onRejected, onTimeout },
        nullableResponse(SduiRealtimeStartReply),
      )
      if (response?.path) {
        // Subscribe even if the user has opened another page, because the result may arrive in the meantime.
        const topic = new RealtimeRequest({ channelName, path: response.path, timeout })
        const correlationIds = getCorrelationIds(values, response)
        const { next, failure } = await subscribeToStatuses(sdui, topic, {
          onTimeout,
          onSubscribeError: onTimeout,
          correlationIds,
        })
        return { next: next?.finally(replaceLoadingModal), failure }
      }
      const showResult = async () => {
        await sdui.page.untilVisible()
        return response?.action ? sdui.run(response.action) : showDoneAlert()
      }
      return { next: showResult().finally(replaceLoadingModal) }
    } catch (error) {
      replaceLoadingModal(modal)
      throw error
    }
  }
}

/** The response contains the `path` of the realtime topic for the result, or an action to run immediately. */
export class SduiRealtimeStartReply extends record('SduiRealtimeStartReply', {
  path: string.optional(),
  action: action.optional(),
  transaction_id: unknown.optional(),
  traceability_id: unknown.optional(),
}) {}

const getCorrelationIds = (values: Values = {}, response: SduiRealtimeStartReply) => ({
  transaction_id: response.transaction_id ?? values.transaction_id,
  traceability_id: response.traceability_id ?? values.traceability_id,
})
