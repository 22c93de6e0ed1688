import { delay } from '../../host-bridge/call-host'
import { sendToHost } from '../../host-bridge/host-messages'
import type { Page } from './page'

/** Sends a message to which the host responds by opening a page. If that page belongs to the same flow, it replaces this one. */
export async function askHostForPage(page: Page, message: 'confirmTransaction' | 'retry', params?: object) {
  const flow = page.options.routeName.replace(/[^/]+$/, '') // such as "cashback/redeem/"
  page.closeOnRoutePrefix = flow
  await Promise.race([sendToHost(message, params), delay(30_000)])
  // The pressed button stays blocked while the host opens the page.
  await delay(5000)
}
