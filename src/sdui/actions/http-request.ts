import { anything, flag, map, nested, record, text } from '../../records'
import { ComponentEvent } from '../events/component-event'
import type { Values } from '../forms/form-store'
import type { Answered, SduiPageController } from '../page/sdui-page-controller'
import { verbOf } from '../verb-of'
import { askBackend, ifAny, tellDone } from './ask-backend'

export class HttpRequestData extends record('HttpRequestData', {
  path: text,
  method: text,
  params: map(anything).optional(),
  show_loader: flag.or(true),
}) {}

export class HttpRequestAction extends record('HttpRequestAction', {
  data: nested(HttpRequestData),
  close_flow: flag.optional(),
}) {
  async send(sdui: SduiPageController, extra?: Values): Promise<Answered> {
    const { path, method, params, show_loader } = this.data
    const { api, headers } = sdui.requests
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
