import { boolean, dictionary, nested, record, string, unknown } from '../../records'
import { ComponentEvent } from '../engine/component-event'
import type { Values } from '../engine/form-store'
import type { SduiPageController, SendResult } from '../engine/sdui-page-controller'
import { parseMethod } from './parse-method'
import { nullableResponse, sendBackendRequest, showDoneAlert } from './send-backend-request'

export class HttpRequestData extends record('HttpRequestData', {
  path: string,
  method: string,
  params: dictionary(unknown).optional(),
  show_loader: boolean.default(true),
}) {}

export class HttpRequestAction extends record('HttpRequestAction', {
  data: nested(HttpRequestData),
  close_flow: boolean.optional(),
}) {
  async send(sdui: SduiPageController, extraValues?: Values): Promise<SendResult> {
    const { path, method, params, show_loader } = this.data
    const { api, headers } = sdui.pageState.requestConfig
    const values = { ...params, ...extraValues }
    const options = { api, method, path, headers, values, showLoading: show_loader }
    const event = await sendBackendRequest(sdui, options, nullableResponse(ComponentEvent))
    const showResult = async () => {
      await sdui.page.untilVisible()
      if (!event?.action && parseMethod(method) !== 'get') showDoneAlert()
      const running = sdui.run(event?.action)
      sdui.trackEvent(event?.analytics)
      return running
    }
    return { next: showResult() }
  }
}
