import { type InferOutput, literal, record, string, union } from '../records'

/** A message to or from the host. `params` is JSON, whose schema depends on `messageId`. */
export class HostMessage extends record('HostMessage', { messageId: string, params: string.optional() }) {}

export class MessageSuccess extends record('CustomMessageResult', {
  result: string.optional(),
  resultType: literal('success'),
}) {}
export class MessageFailure extends record('CustomMessageResult', { message: string, resultType: literal('error') }) {}
export const CustomMessageResult = union('CustomMessageResult', 'resultType', {
  success: MessageSuccess,
  error: MessageFailure,
})
export type CustomMessageResult = InferOutput<typeof CustomMessageResult>
