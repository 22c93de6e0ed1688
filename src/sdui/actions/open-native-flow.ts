import { refetchOnReturn } from '../../host-bridge/device'
import type { HostMessage } from '../../host-bridge/host-message'
import { forwardToHost, onHostMessage } from '../../host-bridge/host-messages'
import { boolean, nested, parseJson, record, string } from '../../records'
import { createResponseGuard } from '../../screen-kit/mutations/response-guard'
import { actionRecord, FollowUpAction } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { formStore, omitBy, type Values } from '../engine/form-store'
import { Submission } from '../engine/submission'
import { usedTokens } from '../engine/used-tokens'

export class NativeFlowPayload extends record('NativeFlowPayload', {
  component_id: string.optional(),
  feature_type: string.optional(),
}) {}

export class OpenNativeFlowData extends record('OpenNativeFlowData', {
  message_id: string,
  data_to_send: nested(NativeFlowPayload).optional(),
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

/** Opens native screens of the host, for example to confirm a payment. One of the two other actions follows. */
export class OpenNativeFlowAction extends actionRecord('OpenNativeFlowAction', {
  data: nested(OpenNativeFlowData),
  close_flow: boolean.optional(),
}) {
  override isPressable(componentId: string | undefined) {
    return componentId !== undefined
  }

  override get isTracked() {
    return false
  }

  override get isRepeatable() {
    return !this.changesData
  }

  override run(context: ActionContext) {
    const { sdui, form } = context
    const { message_id, data_to_send } = this.data
    if (!data_to_send) sdui.logMistake(`"${message_id}" isn't sent to the host, because it has no data_to_send`)
    const ids = [data_to_send?.component_id, context.componentId].filter(id => id !== undefined)
    const formValues = form?.allValues
    const values = new Map(
      Array.from(sdui.pageState.containerIds, id => [id, { ...(id && sdui.form(id).allValues), ...formValues }]),
    )
    const isExpected = createResponseGuard(ids[0])
    const finished = new Promise<void>(finish => {
      const flow = { data: this.data, context, values, isExpected, finish }
      for (const id of ids) pendingFlowsOf(context).set(id, flow)
    })
    return data_to_send && Promise.race([refetchOnReturn(forwardToHost(message_id, data_to_send)), finished])
  }
}

/** A task in native screens that the user hasn't finished yet, such as confirming a payment. */
interface PendingFlow {
  readonly data: OpenNativeFlowData
  readonly context: ActionContext
  /** The form values when the native screens were opened, by container id. */
  readonly values: ReadonlyMap<string, Values>
  /** Enables the pressed component again. */
  finish(): void
  /** Returns false if the reply is outdated, for example because the user has left the module. */
  isExpected(): boolean
}

/** Returns the unfinished tasks of the page, by the ids of the component that has started them. */
const pendingFlowsOf = ({ sdui: { page, pageState } }: ActionContext) =>
  page.getOrCreate('pending flows', () => {
    const flows = new Map<string, PendingFlow>()
    const handleMessage = (message: HostMessage) => {
      const [containerId] = pageState.containerIds
      if (containerId !== undefined) handleReply(flows, containerId, message)
    }
    page.onClose(onHostMessage(handleMessage))
    return flows
  })

export class NativeFlowReply extends record('NativeFlowReply', {
  component_id: string.optional(),
  result: string.optional(),
}) {}

/** Runs the next action after the user has finished a task in native screens, such as confirming a payment. */
function handleReply(flows: Map<string, PendingFlow>, containerId: string, { messageId, params }: HostMessage) {
  const reply = flows.size > 0 ? parseReply(params) : undefined
  const flow = flows.get(reply?.component_id ?? '')
  if (!flow) return
  for (const [id, other] of flows) if (other === flow) flows.delete(id)
  flow.finish()
  const { context, values } = flow
  const { page } = context.sdui
  if (!flow.isExpected() || !page.isVisible) return

  const { on_success_action: onSuccess, on_error_action: onError } = flow.data
  context.runWhileDisabled(() => {
    if (messageId === 'isFeatureCatalogEnabled')
      return context.runWithoutForm((reply?.result === 'true' ? onSuccess : onError)?.action)
    if (messageId !== 'softToken') return undefined

    const token = { soft_token: reply?.result }
    usedTokens.delete(token)
    const store = formStore.get(page)
    const formIds = [containerId, ...(context.form ? [context.form.id] : [])]
    // The form keeps the token, because a later payment may need it, for example on the next page.
    const sentValues = formIds.map(id => [id, omitBy(store.getValues(id), key => key in token)] as const)
    store.update(containerId, stored => ({ ...stored, ...token }))
    const removeSentValues = () => {
      usedTokens.add(token) // the requests may not have contained it
      for (const [id, values] of sentValues) store.removeSent(id, values)
    }
    return context.runWithoutForm((reply?.result ? onSuccess : onError)?.action, {
      values: { ...values.get(containerId), ...token },
      // The timeout lets the next action open its page first, because that page may need the values.
      submission: new Submission(outcome => outcome === 'submitted' && setTimeout(removeSentValues)),
    })
  })
}

/** Returns `undefined` if the message isn't a reply. */
function parseReply(params = '') {
  try {
    return parseJson(NativeFlowReply, params)
  } catch {
    return undefined
  }
}
