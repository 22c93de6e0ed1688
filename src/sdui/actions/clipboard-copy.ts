import { boolean, nested, record, string } from '../../records'
import { copyToClipboard } from '../../screen-kit/share'
import { actionRecord } from '../engine/action'

export class ClipboardCopyData extends record('ClipboardCopyData', { action_text: string, content_value: string }) {}

export class ClipboardCopyAction extends actionRecord('ClipboardCopyAction', {
  data: nested(ClipboardCopyData),
  close_flow: boolean.optional(),
}) {
  override get isRepeatable() {
    return true
  }

  override run() {
    copyToClipboard(this.data.content_value, this.data.action_text)
  }
}
