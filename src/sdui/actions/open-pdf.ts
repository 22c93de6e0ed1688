import { sendToHost } from '../../host-bridge/host-messages'
import { boolean, record, string } from '../../records'

/** Opens a PDF document in the host app. `data` is its URL. */
export class OpenPdfAction extends record('OpenPdfAction', { data: string, close_flow: boolean.optional() }) {
  /** The user can't change any data in a PDF document. */
  get mayChangeData() {
    return false
  }

  open() {
    return sendToHost('goToDownloadPdf', this.data)
  }
}
