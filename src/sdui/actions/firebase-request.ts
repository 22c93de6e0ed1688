import { RealtimeRequest } from '../../host-bridge/host-calls'
import { dictionary, integer, nested, record, string, unknown } from '../../records'
import { action, actionRecord, FollowUpAction } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import type { Values } from '../engine/form-store'
import type { SduiModal } from '../engine/sdui-page-state'
import { isMutation } from './parse-method'
import { nullableResponse, sendBackendRequest } from './send-backend-request'
import { showOutcome } from './show-outcome'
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
    return isMutation(this.data.method) || super.changesData
  }

  override get isRepeatable() {
    return !this.changesData
  }

  override async run(context: ActionContext) {
    const { page, view } = context.sdui
    const { modal } = view.getState()
    const loadingModal = modal && { ...modal, loading: true }
    if (modal) view.setState({ modal: loadingModal })
    /** Replaces the loading modal, if it is still open. */
    const replaceLoadingModal = (next?: SduiModal) => {
      if (modal && view.getState().modal === loadingModal) view.setState({ modal: next })
    }

    const successfulOutcome = isMutation(this.data.method) ? 'submitted' : 'received'
    const { response, status } = await context
      .trackRequest(this.send(context), ({ status }) => status?.failure ?? successfulOutcome)
      .catch(error => {
        replaceLoadingModal(modal)
        throw error
      })
    if (status) await status.next
    else {
      await page.untilVisibleOrClosed()
      await showOutcome(context, { action: response?.action })
    }
    replaceLoadingModal()
  }

  /** Sends the request, and waits for its final status if the response contains a topic. */
  private async send(context: ActionContext) {
    const { path, method, params, channel_name: channelName, timeout, fallback, fallback_timeout } = this.data
    const { requestConfig, locationHeaders } = context.sdui.pageState
    const values = params ?? context.values
    const [onRejected, onTimeout] = [fallback.action, fallback_timeout.action]
    const response = await sendBackendRequest(
      context,
      { api: requestConfig.api, method, path, values, headers: locationHeaders, onRejected, onTimeout },
      nullableResponse(SduiRealtimeStartReply),
    )
    if (!response?.path) return { response }
    // Subscribe even if the user has opened another page, because the result may arrive in the meantime.
    const status = await subscribeToStatuses(
      context,
      new RealtimeRequest({ channelName, path: response.path, timeout }),
      {
        onTimeout,
        onSubscribeError: onTimeout,
        correlationIds: getCorrelationIds(values, response),
        changesData: isMutation(method),
      },
    )
    return { response, status }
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
