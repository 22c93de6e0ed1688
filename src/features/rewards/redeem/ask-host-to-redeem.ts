import { delay } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import { persistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import type { Page } from '../../../screen-kit/navigation/page'

/** Asks the host app to open the page that redeems the cashback. Resolves when the page should be open. */
export async function askHostToRedeem(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  // Lets the user redeem the same amount again. Otherwise, it would be treated as a retry.
  if (message === 'confirmTransaction') persistedMutations.forget('redeem')
  const redeemRoutes = page.options.routeName.replace(/[^/]+$/, '') // such as "cashback/redeem/"
  page.closeOnRoutePrefix = redeemRoutes
  await Promise.race([sendToHost(message, params), delay(30_000)])
  // Blocks the pressed button until the host app has opened the page, because a second press would redeem the amount twice.
  await delay(5000)
}
