import { after } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import type { Page } from '../../../screen-kit/navigation/page'
import { orderNotes } from '../../../screen-kit/orders/order-notes'

/**
 * Words on which the host opens the page that redeems: said twice, they redeem twice. The host may answer at once and still take
 * its time to open that page. So while a press waits for this, further taps are dropped for longer than elsewhere.
 */
export function letHostRedeem(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  if (message === 'confirmTransaction') orderNotes.forget('redeem')
  page.handedOnTo = page.options.row.replace(/[^/]+$/, '')
  // A host that is busy hasn't heard it yet.
  const heard = Promise.race([sendToHost(message, params), after(30_000)])
  return heard.then(() => after(5000))
}
