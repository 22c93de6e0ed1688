import { capturePress } from '../../design-system/press/use-press'
import { refetchOnReturn } from '../../host-bridge/device'
import { forwardToHost } from '../../host-bridge/host-messages'
import { boolean, nested, record, string } from '../../records'
import { createResponseGuard } from '../../screen-kit/mutations/response-guard'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { Handler, SduiPageController, SendResult } from '../page/sdui-page-controller'
import { FollowUpAction } from './action'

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

/** Opens native screens of the host app, for example to confirm a payment. */
export class OpenNativeFlowAction extends record('OpenNativeFlowAction', {
  data: nested(OpenNativeFlowData),
  close_flow: boolean.optional(),
}) {
  pressHandler(sdui: SduiPageController, componentId?: string): Handler | undefined {
    return componentId === undefined ? undefined : () => sdui.runAndLogErrors(() => this.start(sdui, componentId))
  }

  async send(sdui: SduiPageController): Promise<SendResult> {
    return { next: this.start(sdui, this.data.data_to_send?.component_id) }
  }

  runInForm(form: SduiFormState) {
    return this.start(form.sdui, this.data.data_to_send?.component_id, form)
  }

  /** Opens the native screens. When the user has finished, `handleFlowReply` runs the next action. */
  private start(sdui: SduiPageController, componentId?: string, form?: SduiFormState) {
    const { message_id, data_to_send } = this.data
    if (!data_to_send) sdui.logMistake(`"${message_id}" isn't sent to the host app, because it has no data_to_send`)
    const isExpected = createResponseGuard(componentId)
    const runWhileDisabled = capturePress()
    const formValues = form?.allValues
    const values = new Map(
      Array.from(sdui.pageState.containerIds, id => [id, { ...(id && sdui.form(id).allValues), ...formValues }]),
    )
    const finished = new Promise<void>(
      finish =>
        componentId &&
        sdui.pageState.pendingFlows.set(componentId, {
          action: this,
          sdui,
          form,
          values,
          isExpected,
          runWhileDisabled,
          finish,
        }),
    )
    return data_to_send && Promise.race([refetchOnReturn(forwardToHost(message_id, data_to_send)), finished])
  }
}

export class NativeFlowReply extends record('NativeFlowReply', {
  component_id: string.optional(),
  result: string.optional(),
}) {}
