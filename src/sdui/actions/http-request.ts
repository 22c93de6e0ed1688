import { boolean, dictionary, nested, record, string, unknown } from '../../records'
import { ComponentEvent } from '../events/component-event'
import type { Values } from '../forms/form-store'
import type { SduiPageController, SendResult } from '../page/sdui-page-controller'
import { verbOf } from '../verb-of'
import { askBackend, ifAny, tellDone } from './ask-backend'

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
  async send(sdui: SduiPageController, extra?: Values): Promise<SendResult> {
    const { path, method, params, show_loader } = this.data
    const { api, headers } = sdui.shared.requests
    const values = { ...params, ...extra }
    const question = { api, method, path, headers, values, covered: show_loader }
    const event = await askBackend(sdui, question, ifAny(ComponentEvent))
    const goOn = async () => {
      await sdui.page.untilVisible()
      if (!event?.action && verbOf(method) !== 'get') tellDone()
      return event && sdui.runEvent(event)
    }
    return { next: goOn() }
  }
}
