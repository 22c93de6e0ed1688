import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { boolean, nested, record, string } from '../../records'

export class ToastData extends record('ToastData', { message: string, is_warning: boolean.optional() }) {}

export class ToastAction extends record('ToastAction', { data: nested(ToastData), close_flow: boolean.optional() }) {
  run() {
    return (this.data.is_warning ? showErrorAlert : showSuccessAlert)(this.data.message)
  }
}
