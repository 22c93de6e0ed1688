import { blockWhileOpening } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'

/** The host fetches and shows the document. */
export const downloadPdf = (which: string | object) => blockWhileOpening(sendToHost('goToDownloadPdf', which))
