import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { track } from '../../../host-bridge/tracking'
import { events } from '../events'

/** Opens the card details or the browser in the host, and sends an analytics event. */
export function openInHost(messageId: 'openPayCardInfoModule' | 'openBrowser') {
  track(events.hostScreenOpened)
  return refetchOnReturn(sendToHost(messageId))
}
