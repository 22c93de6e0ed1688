import { blockWhileOpening } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { boolean, string } from '../../records'
import { actionRecord } from '../engine/action'

/** Opens a PDF document in the host. `data` is its URL. */
export class OpenPdfAction extends actionRecord('OpenPdfAction', { data: string, close_flow: boolean.optional() }) {
  override run() {
    return blockWhileOpening(sendToHost('goToDownloadPdf', this.data))
  }
}
