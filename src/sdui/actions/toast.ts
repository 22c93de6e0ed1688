import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { flag, nested, record, text } from '../../records'

export class ToastData extends record('ToastData', { message: text, is_warning: flag.optional() }) {}

export class ToastAction extends record('ToastAction', { data: nested(ToastData), close_flow: flag.optional() }) {
  run() {
    return (this.data.is_warning ? showErrorAlert : showSuccessAlert)(this.data.message)
  }
}
