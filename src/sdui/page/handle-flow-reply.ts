import type { HostMessage } from '../../host-bridge/host-message'
import { parseJson } from '../../records'
import { NativeFlowReply, type OpenNativeFlowAction } from '../actions/open-native-flow'
import { submitsForm } from '../actions/starts-mutation'
import { formStore, type Values } from '../forms/form-store'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { Handler, SduiPageController } from './sdui-page-controller'

/** A flow of the host that a component has opened. */
export interface PendingFlow {
  readonly action: OpenNativeFlowAction
  /** The page, or the sheet, in which it was pressed. */
  readonly sdui: SduiPageController
  /** The form in which it was pressed. */
  readonly form?: SduiFormState
  /** What that and the containers' forms held then. */
  readonly values: ReadonlyMap<string, Values>
  finish(): void
  /** What follows blocks what was pressed. */
  runInPress(task: Handler): void
  /** Its end may permit an order: see `expectResponse`. */
  isExpected(): boolean
}

/** The host's word on a flow that a component has opened there: whether a feature is on, or the user's soft token. */
export function handleFlowReply(
  pending: Map<string, PendingFlow>,
  containerId: string,
  { messageId, params }: HostMessage,
) {
  if (params === undefined || pending.size === 0) return
  const reply = readReply(params)
  const id = reply?.component_id ?? ''
  const waiting = pending.get(id)
  if (!waiting) return
  pending.delete(id)
  waiting.finish()
  const { sdui, form, values, runInPress } = waiting
  if (!waiting.isExpected() || !sdui.page.isCurrent) return // the user presses again

  const { on_success_action: success, on_error_action: failure } = waiting.action.data
  runInPress(async () => {
    if (messageId === 'isFeatureCatalogEnabled') return sdui.run((reply?.result === 'true' ? success : failure)?.action)
    if (messageId !== 'softToken') return undefined
    const token = { soft_token: reply?.result }
    const store = formStore.get(sdui.page)
    store.update(containerId, known => ({ ...known, ...token }))
    const sent = [containerId, ...(form ? [form.id] : [])].map(id => [id, store.valuesOf(id)] as const)
    const action = (reply?.result ? success : failure)?.action
    const given = { ...values.get(containerId), ...token }
    if (!action || !submitsForm(action)) return sdui.run(action, given)
    const { next, failure: end } = await sdui.send(action, given)
    if (!end) for (const [id, values] of sent) store.removeSent(id, values)
    return next
  })
}

/** Other messages of the host have params of their own. */
function readReply(params: string) {
  try {
    return parseJson(NativeFlowReply, params)
  } catch {
    return undefined
  }
}
