import { capturePress } from '../../design-system/press/use-press'
import { refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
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

export class OpenNativeFlowAction extends record('OpenNativeFlowAction', {
  data: nested(OpenNativeFlowData),
  close_flow: boolean.optional(),
}) {
  pressed(sdui: SduiPageController, componentId?: string): Handler | undefined {
    return componentId === undefined ? undefined : () => sdui.attempt(() => this.start(sdui, componentId))
  }

  /** One of several actions, or of a form: no component is known to have been pressed but the one that the host is told. */
  async send(sdui: SduiPageController): Promise<SendResult> {
    return { next: this.start(sdui, this.data.data_to_send?.component_id) }
  }

  runInForm(form: SduiFormState) {
    return this.start(form.sdui, this.data.data_to_send?.component_id, form)
  }

  /** The host answers later, to the component. */
  private start(sdui: SduiPageController, componentId?: string, form?: SduiFormState) {
    const { message_id, data_to_send } = this.data
    const [isPermitted, goOn] = [createResponseGuard(componentId), capturePress()]
    const given = form?.valuesWithStore
    const values = new Map(
      Array.from(sdui.shared.containers, id => [id, { ...(id && sdui.form(id).valuesWithStore), ...given }]),
    )
    const ended = new Promise<void>(
      ended =>
        componentId &&
        sdui.shared.pendingFlows.set(componentId, {
          action: this,
          sdui,
          form,
          values,
          isExpected: isPermitted,
          runInPress: goOn,
          finish: ended,
        }),
    )
    return data_to_send && Promise.race([refetchOnReturn(sendToHost(message_id, data_to_send)), ended])
  }
}

/** What the host pushes when its flow has ended. */
export class NativeFlowReply extends record('NativeFlowReply', {
  component_id: string.optional(),
  result: string.optional(),
}) {}
