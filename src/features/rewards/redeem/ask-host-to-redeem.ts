import { delay } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import { persistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import type { Page } from '../../../screen-kit/navigation/page'

/**
 * Asks the host to open the status page, which redeems the amount when it opens. Two messages would redeem twice. The host may reply
 * several seconds before it opens the page, so the promise resolves 5 seconds after the reply, and blocks the pressed button until then.
 */
export function askHostToRedeem(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  if (message === 'confirmTransaction') persistedMutations.forget('redeem')
  const redeemRoutes = page.options.routeName.replace(/[^/]+$/, '') // such as "cashback/redeem/"
  page.closesWhenOpened = redeemRoutes
  const replied = Promise.race([sendToHost(message, params), delay(30_000)])
  return replied.then(() => delay(5000))
}
