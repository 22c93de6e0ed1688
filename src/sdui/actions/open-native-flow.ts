import { flag, nested, record, text } from '../../records'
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
}) {}

/** What the host pushes when its flow has ended. */
export class NativeFlowReply extends record('NativeFlowReply', {
  component_id: text.optional(),
  result: text.optional(),
}) {}
