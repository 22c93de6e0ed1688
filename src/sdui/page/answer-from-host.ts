import type { HostMessage } from '../../host-bridge/host-message'
import { readJson } from '../../records'
import { NativeFlowReply } from '../actions/open-native-flow'
import { formStore } from '../forms/form-store'
import type { SduiPageController } from './sdui-page-controller'

/** The host's word on a flow that a component has opened there: whether a feature is on, or the user's soft token. */
export async function answerFromHost(
  sdui: SduiPageController,
  containerId: string,
  { messageId, params }: HostMessage,
) {
  if (params === undefined || sdui.pending.size === 0) return
  const reply = readReply(params)
  const id = reply?.component_id ?? ''
  const waiting = sdui.pending.get(id)
  if (!waiting) return
  sdui.pending.delete(id)
  try {
    await waiting.permitted()
  } catch {
    return // the user has thought better of it
  } finally {
    waiting.ended()
  }

  const { on_success_action: success, on_error_action: failure } = waiting.action.data
  waiting.goOn(() => {
    if (messageId === 'isFeatureCatalogEnabled') return sdui.run((reply?.result === 'true' ? success : failure)?.action)
    if (messageId !== 'softToken') return undefined
    const token = { soft_token: reply?.result }
    formStore.of(sdui.page).add(containerId, token)
    const values = containerId === '' ? {} : sdui.form(containerId).valuesWithStore
    return sdui.run((reply?.result ? success : failure)?.action, { ...values, ...token })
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
