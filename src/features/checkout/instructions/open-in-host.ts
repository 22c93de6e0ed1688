import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { track } from '../../../host-bridge/tracking'
import { events } from '../events'

/** The host opens what the next step needs. */
export function openInHost(messageId: 'openPayCardInfoModule' | 'openBrowser') {
  track(events.hostScreenOpened)
  return refetchOnReturn(sendToHost(messageId))
}
