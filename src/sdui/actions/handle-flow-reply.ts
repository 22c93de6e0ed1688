import type { HostMessage } from '../../host-bridge/host-message'
import { parseJson } from '../../records'
import { formStore, type Values } from '../engine/form-store'
import type { SduiFormState } from '../engine/sdui-form-state'
import type { Handler, SduiPageController } from '../engine/sdui-page-controller'
import { NativeFlowReply, type OpenNativeFlowAction } from './open-native-flow'
import { submitsForm } from './starts-mutation'

/** A task in native screens that the user hasn't finished yet, such as confirming a payment. */
export interface PendingFlow {
  readonly action: OpenNativeFlowAction
  readonly sdui: SduiPageController
  readonly form?: SduiFormState
  /** The form values when the native screens were opened, by container id. */
  readonly values: ReadonlyMap<string, Values>
  /** Enables the pressed component again. */
  finish(): void
  /** Keeps the pressed component disabled until the task has finished. */
  runWhileDisabled(task: Handler): void
  /** Returns false if the reply is outdated, for example because the user has left the web app. */
  isExpected(): boolean
}

/** Runs the next action after the user has finished a task in native screens, such as confirming a payment. */
export function handleFlowReply(
  pendingFlows: Map<string, PendingFlow>,
  containerId: string,
  { messageId, params }: HostMessage,
) {
  if (params === undefined || pendingFlows.size === 0) return
  const reply = parseReply(params)
  const componentId = reply?.component_id ?? ''
  const flow = pendingFlows.get(componentId)
  if (!flow) return
  pendingFlows.delete(componentId)
  flow.finish()
  const { sdui, form, values, runWhileDisabled } = flow
  if (!flow.isExpected() || !sdui.page.isVisible) return

  const { on_success_action: onSuccess, on_error_action: onError } = flow.action.data
  runWhileDisabled(async () => {
    if (messageId === 'isFeatureCatalogEnabled')
      return sdui.run((reply?.result === 'true' ? onSuccess : onError)?.action)
    if (messageId !== 'softToken') return undefined

    const token = { soft_token: reply?.result }
    const store = formStore.get(sdui.page)
    store.update(containerId, stored => ({ ...stored, ...token }))
    const sentValues = [containerId, ...(form ? [form.id] : [])].map(id => [id, store.getValues(id)] as const)
    const action = (reply?.result ? onSuccess : onError)?.action
    const extraValues = { ...values.get(containerId), ...token }
    if (!action || !submitsForm(action)) return sdui.run(action, extraValues)
    const { next, failure } = await sdui.send(action, extraValues)
    if (!failure) for (const [id, values] of sentValues) store.removeSent(id, values)
    return next
  })
}

/** Returns `undefined` if the message isn't a reply. */
function parseReply(params: string) {
  try {
    return parseJson(NativeFlowReply, params)
  } catch {
    return undefined
  }
}
