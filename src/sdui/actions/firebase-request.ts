import { RealtimeRequest } from '../../host-bridge/host-calls'
import { dictionary, integer, nested, record, string, unknown } from '../../records'
import { action, actionRecord, FollowUpAction } from '../engine/action'
import { type ActionContext, withoutForm } from '../engine/action-context'
import type { Values } from '../engine/form-store'
import type { SduiModal } from '../engine/sdui-page-state'
import { isMutation } from './parse-method'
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
export class FirebaseRequestAction extends actionRecord('FirebaseRequestAction', {
  data: nested(FirebaseRequestData),
}) {
  override get changesData() {
    return isMutation(this.data.method)
  }

  override get isRepeatable() {
    return !this.changesData
  }

  override async run(context: ActionContext) {
    const { sdui } = context
    const { path, method, params, channel_name: channelName, timeout, fallback, fallback_timeout } = this.data
    const { requestConfig, locationHeaders } = sdui.pageState
    const values = params ?? context.values
    const [onRejected, onTimeout] = [fallback.action, fallback_timeout.action]

    const { modal } = sdui.view.getState()
    const loadingModal = modal && { name: modal.name, loading: true }
    if (modal) sdui.view.setState({ modal: loadingModal })
    /** Replaces the loading modal, if it is still open. */
    const replaceLoadingModal = (next?: SduiModal) => {
      if (modal && sdui.view.getState().modal === loadingModal) sdui.view.setState({ modal: next })
    }

    const response = await sendBackendRequest(
      context,
      { api: requestConfig.api, method, path, values, headers: locationHeaders, onRejected, onTimeout },
      nullableResponse(SduiRealtimeStartReply),
    ).catch(error => {
      replaceLoadingModal(modal)
      throw error
    })

    if (response?.path) {
      // Subscribe even if the user has opened another page, because the result may arrive in the meantime.
      const topic = new RealtimeRequest({ channelName, path: response.path, timeout })
      const correlationIds = getCorrelationIds(values, response)
      const { next, failure } = await subscribeToStatuses(context, topic, {
        onTimeout,
        onSubscribeError: onTimeout,
        correlationIds,
      })
      if (failure) context.onResult?.(failure)
      else if (this.changesData) context.onResult?.('submitted')
      await next
    } else {
      if (this.changesData) context.onResult?.('submitted')
      await sdui.page.untilVisible()
      if (response?.action) await context.run(response.action, withoutForm)
      else showDoneAlert()
    }
    replaceLoadingModal()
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
