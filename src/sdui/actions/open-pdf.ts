import { sendToHost } from '../../host-bridge/host-messages'
import { boolean, record, string } from '../../records'

/** Opens a PDF document in the host app. `data` is its URL. */
export class OpenPdfAction extends record('OpenPdfAction', { data: string, close_flow: boolean.optional() }) {
  /** Reading a document doesn't change any data. */
  get needsRefetch() {
    return false
  }

  open() {
    return sendToHost('goToDownloadPdf', this.data)
  }
}
