import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { boolean, nested, record, string } from '../../records'
import { actionRecord } from '../engine/action'

export class ToastData extends record('ToastData', { message: string, is_warning: boolean.optional() }) {}

export class ToastAction extends actionRecord('ToastAction', {
  data: nested(ToastData),
  close_flow: boolean.optional(),
}) {
  override get isRepeatable() {
    return true
  }

  override get runsAfterClose() {
    return true
  }

  override run() {
    const showAlert = this.data.is_warning ? showErrorAlert : showSuccessAlert
    showAlert(this.data.message)
  }
}
