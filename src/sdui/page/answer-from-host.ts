import type { HostMessage } from '../../host-bridge/host-message'
import { readJson } from '../../records'
import { NativeFlowReply } from '../actions/open-native-flow'
import { ordersForm } from '../actions/orders'
import { formStore } from '../forms/form-store'
import type { SduiPageController } from './sdui-page-controller'

/** The host's word on a flow that a component has opened there: whether a feature is on, or the user's soft token. */
export function answerFromHost(
  { pending }: SduiPageController,
  containerId: string,
  { messageId, params }: HostMessage,
) {
  if (params === undefined || pending.size === 0) return
  const reply = readReply(params)
  const id = reply?.component_id ?? ''
  const waiting = pending.get(id)
  if (!waiting) return
  pending.delete(id)
  waiting.ended()
  const { sdui, form, values, goOn } = waiting
  if (!waiting.isPermitted() || !sdui.page.isCurrent) return // the user presses again

  const { on_success_action: success, on_error_action: failure } = waiting.action.data
  goOn(async () => {
    if (messageId === 'isFeatureCatalogEnabled') return sdui.run((reply?.result === 'true' ? success : failure)?.action)
    if (messageId !== 'softToken') return undefined
    const token = { soft_token: reply?.result }
    const store = formStore.of(sdui.page)
    store.save(sdui.page, containerId, token)
    const empties = [containerId, ...(form ? [form.id] : [])].map(id => store.emptyLater(id, sdui.page))
    const action = (reply?.result ? success : failure)?.action
    const given = { ...values.get(containerId), ...token }
    if (!action || !ordersForm(action)) return sdui.run(action, given)
    const { next, end } = await sdui.send(action, given)
    if (!end) for (const empty of empties) empty()
    return next
  })
}

/** Other messages of the host have params of their own. */
function readReply(params: string) {
  try {
    return readJson(NativeFlowReply, params)
  } catch {
    return undefined
  }
}
