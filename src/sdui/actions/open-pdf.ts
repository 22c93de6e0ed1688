import { sendToHost } from '../../host-bridge/host-messages'
import { boolean, record, string } from '../../records'

/** Opens a PDF document in the host app. `data` is its URL. */
export class OpenPdfAction extends record('OpenPdfAction', { data: string, close_flow: boolean.optional() }) {
  /** The page doesn't refetch its data after the user has read the document. */
  get needsRefetch() {
    return false
  }

  open() {
    return sendToHost('goToDownloadPdf', this.data)
  }
}
