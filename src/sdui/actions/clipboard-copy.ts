import { flag, nested, record, text } from '../../records'
import { copyToClipboard } from '../../screen-kit/hand-over'

export class ClipboardCopyData extends record('ClipboardCopyData', { action_text: text, content_value: text }) {}

export class ClipboardCopyAction extends record('ClipboardCopyAction', {
  data: nested(ClipboardCopyData),
  close_flow: flag.optional(),
}) {
  run() {
    return copyToClipboard(this.data.content_value, this.data.action_text)
  }
}
