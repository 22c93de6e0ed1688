import { showSuccessAlert } from '../../host-bridge/alerts'
import { boolean, nested, record } from '../../records'
import type { SduiPageController, SendResult } from '../engine/sdui-page-controller'
import { MobileApiActionData } from './mobile-api-action-data'
import { parseMethod } from './parse-method'
import { sendBackendRequest, showDoneAlert } from './send-backend-request'

export class MobileApiHttpRequestAction extends record('MobileApiHttpRequestAction', {
  data: nested(MobileApiActionData),
  close_flow: boolean.optional(),
}) {
  async send(sdui: SduiPageController): Promise<SendResult> {
    const { path } = sdui.pageState.requestConfig
    const { module, action_name, method, params, action_text } = this.data
    const base = path.endsWith('/') || module.startsWith('/') ? path : `${path}/`
    await sendBackendRequest(sdui, {
      api: 'zeltoPay',
      method,
      path: `${base}${module}/${action_name}`,
      values: params,
      onlyPostHasBody: true,
    })
    const showResult = async () => {
      await sdui.page.untilVisible()
      if (action_text) showSuccessAlert(action_text)
      else if (parseMethod(method) !== 'get') showDoneAlert()
    }
    return { next: showResult() }
  }
}
