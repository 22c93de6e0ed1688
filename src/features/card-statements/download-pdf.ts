import { blockWhileOpening } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'

/** Asks the host to download and show a PDF document. */
export const downloadPdf = (params: string | object) => blockWhileOpening(sendToHost('goToDownloadPdf', params))
