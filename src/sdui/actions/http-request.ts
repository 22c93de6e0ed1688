import { boolean, dictionary, nested, record, string, unknown } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { ComponentEvent } from '../engine/component-event'
import { isMutation } from './parse-method'
import { nullableResponse, sendBackendRequest } from './send-backend-request'
import { showOutcome } from './show-outcome'

export class HttpRequestData extends record('HttpRequestData', {
  path: string,
  method: string,
  params: dictionary(unknown).optional(),
  show_loader: boolean.default(true),
}) {}

export class HttpRequestAction extends actionRecord('HttpRequestAction', {
  data: nested(HttpRequestData),
  close_flow: boolean.optional(),
}) {
  override get changesData() {
    return isMutation(this.data.method)
  }

  override get isRepeatable() {
    return !this.changesData
  }

  override async run(context: ActionContext) {
    const { sdui, isInList } = context
    const { path, method, params, show_loader } = this.data
    const { api, headers } = sdui.pageState.requestConfig
    // In a list of actions, only requests without `params` send the form values.
    const values = isInList && params ? params : { ...params, ...context.values }
    const options = { api, method, path, headers, values, showLoading: show_loader }
    const event = await context.trackRequest(
      sendBackendRequest(context, options, nullableResponse(ComponentEvent)),
      () => (this.changesData ? 'submitted' : 'received'),
    )

    if (this.changesData) await sdui.page.untilVisibleOrClosed()
    else await sdui.page.untilVisible()
    const running = this.changesData
      ? showOutcome(context, { action: event?.action })
      : context.runWithoutForm(event?.action)
    sdui.trackEvent(event?.analytics)
    return running
  }
}
