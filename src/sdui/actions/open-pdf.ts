import { sendToHost } from '../../host-bridge/host-messages'
import { boolean, record, string } from '../../records'

/** `data` is the URL of the document. */
export class OpenPdfAction extends record('OpenPdfAction', { data: string, close_flow: boolean.optional() }) {
  open() {
    return sendToHost('goToDownloadPdf', this.data)
  }
}
