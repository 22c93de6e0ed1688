import { delay } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import { persistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import type { Page } from '../../../screen-kit/navigation/page'

/**
 * Asks the host to open the status page, which redeems the amount when it opens. A second message would redeem the amount twice. The
 * promise therefore resolves 5 seconds after the host's reply, when the page has opened, and blocks the pressed button until then.
 */
export function askHostToRedeem(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  if (message === 'confirmTransaction') persistedMutations.forget('redeem')
  const redeemRoutes = page.options.routeName.replace(/[^/]+$/, '') // such as "cashback/redeem/"
  page.closeOnRoutePrefix = redeemRoutes
  const replied = Promise.race([sendToHost(message, params), delay(30_000)])
  return replied.then(() => delay(5000))
}
