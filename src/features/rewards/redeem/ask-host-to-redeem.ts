import { delay } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import { persistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import type { Page } from '../../../screen-kit/navigation/page'

/**
 * Words on which the host opens the page that redeems: said twice, they redeem twice. The host may answer at once and still take
 * its time to open that page. So while a press waits for this, further taps are dropped for longer than elsewhere.
 */
export function askHostToRedeem(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  if (message === 'confirmTransaction') persistedMutations.forget('redeem')
  page.closesWhenOpened = page.options.routeName.replace(/[^/]+$/, '')
  // A host that is busy hasn't heard it yet.
  const heard = Promise.race([sendToHost(message, params), delay(30_000)])
  return heard.then(() => delay(5000))
}
