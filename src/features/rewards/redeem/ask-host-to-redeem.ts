import { delay } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import { persistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import type { Page } from '../../../screen-kit/navigation/page'

/** Asks the host app to open the page that redeems the cashback. */
export async function askHostToRedeem(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  // Allows the user to redeem the same amount again.
  if (message === 'confirmTransaction') persistedMutations.forget('redeem')
  const redeemRoutes = page.options.routeName.replace(/[^/]+$/, '') // such as "cashback/redeem/"
  page.closeOnRoutePrefix = redeemRoutes
  await Promise.race([sendToHost(message, params), delay(30_000)])
  // The pressed button stays blocked while the host app opens the page.
  await delay(5000)
}
