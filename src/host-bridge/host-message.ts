import { type ReadBy, record, tag, text, union } from '../records'

/** A message in either direction. `params` is JSON, whose schema depends on the message. */
export class HostMessage extends record('HostMessage', { messageId: text, params: text.optional() }) {}

export class MessageSuccess extends record('CustomMessageResult', {
  result: text.optional(),
  resultType: tag('success'),
}) {}
export class MessageFailure extends record('CustomMessageResult', { message: text, resultType: tag('error') }) {}
export const CustomMessageResult = union('CustomMessageResult', 'resultType', {
  success: MessageSuccess,
  error: MessageFailure,
})
export type CustomMessageResult = ReadBy<typeof CustomMessageResult>
