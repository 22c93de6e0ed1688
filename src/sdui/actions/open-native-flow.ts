import { sendToHost } from '../../host-bridge/host-messages'
import { flag, nested, record, text } from '../../records'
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

  async open({ pending }: SduiPageController) {
    const { message_id, data_to_send } = this.data
    if (!data_to_send) return
    // Not pressed by itself, but as one of several actions or within a form: the host answers whom it is told.
    const isExpected = [...pending.values()].some(({ action }) => action === this)
    if (!isExpected && data_to_send.component_id) pending.set(data_to_send.component_id, { action: this, ended() {} })
    await sendToHost(message_id, data_to_send)
  }
}

/** What the host pushes when its flow has ended. */
export class NativeFlowReply extends record('NativeFlowReply', {
  component_id: text.optional(),
  result: text.optional(),
}) {}
