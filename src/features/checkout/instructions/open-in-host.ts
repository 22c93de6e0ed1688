import { sendToHost } from '../../../host-bridge/host-messages'
import { track } from '../../../host-bridge/tracking'
import { events } from '../events'

/** The host opens what the next step needs. Until that covers the page, a second tap is no second wish. */
export function openInHost(messageId: 'openPayCardInfoModule' | 'openBrowser') {
  track(events.leftForHost)
  const covered = new Promise(resolve => setTimeout(resolve, 500))
  return Promise.all([sendToHost(messageId), covered])
}
