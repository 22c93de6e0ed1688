import { sendToHost } from '../../host-bridge/host-messages'
import { flag, record, text } from '../../records'

/** `data` is the document's address. */
export class OpenPdfAction extends record('OpenPdfAction', { data: text, close_flow: flag.optional() }) {
  open() {
    return sendToHost('goToDownloadPdf', this.data)
  }
}
