import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { track } from '../../../host-bridge/tracking'
import { events } from '../events'

/** Opens a screen of the host app that the user needs for the next step, and sends an analytics event. */
export function openInHost(messageId: 'openPayCardInfoModule' | 'openBrowser') {
  track(events.hostScreenOpened)
  return refetchOnReturn(sendToHost(messageId))
}
