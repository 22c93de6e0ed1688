import { delay } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import { persistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import type { Page } from '../../../screen-kit/navigation/page'

/** Asks the host app to open the status page, which redeems the amount when it opens. Resolves after the host has had time to open it. */
export async function askHostToRedeem(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  // A confirmation starts a new redemption, even if the user has redeemed the same amount before.
  if (message === 'confirmTransaction') persistedMutations.forget('redeem')
  const redeemRoutes = page.options.routeName.replace(/[^/]+$/, '') // such as "cashback/redeem/"
  page.closeOnRoutePrefix = redeemRoutes
  await Promise.race([sendToHost(message, params), delay(30_000)])
  // Gives the host app time to open the page. Until then, the pressed button is blocked: a second press would redeem the amount twice.
  await delay(5000)
}
