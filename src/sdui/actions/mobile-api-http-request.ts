import { showSuccessAlert } from '../../host-bridge/alerts'
import { boolean, nested } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { MobileApiActionData } from './mobile-api-action-data'
import { isMutation } from './parse-method'
import { sendBackendRequest } from './send-backend-request'
import { showOutcome } from './show-outcome'

export class MobileApiHttpRequestAction extends actionRecord('MobileApiHttpRequestAction', {
  data: nested(MobileApiActionData),
  close_flow: boolean.optional(),
}) {
  override get changesData() {
    return isMutation(this.data.method)
  }

  override get isRepeatable() {
    return !this.changesData
  }

  override async run(context: ActionContext) {
    const { page, pageState } = context.sdui
    const { path } = pageState.requestConfig
    const { module, action_name, method, params, action_text } = this.data
    const base = path.endsWith('/') || module.startsWith('/') ? path : `${path}/`
    const request = sendBackendRequest(context, {
      api: 'zeltoPay',
      method,
      path: `${base}${module}/${action_name}`,
      values: params,
      onlyPostHasBody: true,
    })
    await context.trackRequest(request, () => 'received')
    if (this.changesData) {
      await page.untilVisibleOrClosed()
      showOutcome(context, { doneText: action_text || undefined })
    } else if (action_text) {
      await page.untilVisible()
      showSuccessAlert(action_text)
    }
  }
}
