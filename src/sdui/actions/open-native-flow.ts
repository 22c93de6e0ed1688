import { sendToHost } from '../../host-bridge/host-messages'
import { flag, nested, record, text } from '../../records'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { Handler, SduiPageController } from '../page/sdui-page-controller'
import { FollowUpAction } from './action'

export class NativeFlowPayload extends record('NativeFlowPayload', {
  component_id: text.optional(),
  feature_type: text.optional(),
}) {}

export class OpenNativeFlowData extends record('OpenNativeFlowData', {
  message_id: text,
  data_to_send: nested(NativeFlowPayload).optional(),
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

export class OpenNativeFlowAction extends record('OpenNativeFlowAction', {
  data: nested(OpenNativeFlowData),
  close_flow: flag.optional(),
}) {
  /** The host answers later, to the component that was pressed. */
  pressed(page: SduiPageController, componentId?: string): Handler | undefined {
    if (componentId === undefined) return undefined
    return () => {
      const ended = new Promise<void>(ended => page.pending.set(componentId, { action: this, ended }))
      return Promise.race([page.run(this), ended])
    }
  }

  /** A form doesn't know who was pressed, but the host does. */
  runInForm({ page }: SduiFormState) {
    const press = this.pressed(page, this.data.data_to_send?.component_id)
    return press ? press() : page.run(this)
  }

  async open() {
    const { message_id, data_to_send } = this.data
    if (data_to_send) await sendToHost(message_id, data_to_send)
  }
}

/** What the host pushes when its flow has ended. */
export class NativeFlowReply extends record('NativeFlowReply', {
  component_id: text.optional(),
  result: text.optional(),
}) {}
