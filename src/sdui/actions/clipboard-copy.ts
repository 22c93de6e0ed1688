import { boolean, nested, record, string } from '../../records'
import { copyToClipboard } from '../../screen-kit/share'

export class ClipboardCopyData extends record('ClipboardCopyData', { action_text: string, content_value: string }) {}

export class ClipboardCopyAction extends record('ClipboardCopyAction', {
  data: nested(ClipboardCopyData),
  close_flow: boolean.optional(),
}) {
  run() {
    return copyToClipboard(this.data.content_value, this.data.action_text)
  }
}
