import {
  navigateBackInHost,
  notifyAndNavigateBack,
  returnToHost,
  sendAndExit,
  sendToHost,
} from '../../host-bridge/host-messages'
import { track } from '../../host-bridge/tracking'
import type { Page } from './page'

/** How one leaves a page. One exit serves the toolbar's back, the system's and an error view's, unless the last has its own. */
export type Exit = (page: Page) => unknown
export type Exits = Exit | { readonly back: Exit; readonly error?: Exit }
export type ExitKind = 'back' | 'error'

/** Closes the page; where no page of the module lies below, the host goes back. */
export const closePage: Exit = page => page.close()

/** The page can't be left: what it shows must first come to its end. */
export const blockExit: Exit = () => {}

/** Not until what the page has ordered has come to its end. An order always does: its requests have time limits. */
export const blockExitUntilError: Exits = { back: blockExit, error: closePage }

/** Leads to what lay there before the visit, or else the host goes back; an event is sent first. */
export const leaveModule =
  (...event: Event): Exit =>
  page => {
    report(event)
    return page.leave(returnToHost)
  }

/** The same by the host's own back; here the event follows. */
export const leaveWithHostBack =
  (...eventAfter: Event): Exit =>
  page => {
    const left = page.leave(navigateBackInHost)
    report(eventAfter)
    return left
  }

/** The same, and the page is gone when the host shows the module again. */
export const removeAndLeave: Exit = page =>
  page.leave(() => {
    page.remove()
    return returnToHost()
  })

export const closeThenTrack =
  (...event: Event): Exit =>
  page => {
    page.close()
    report(event)
  }

/** The host goes on from the flow that it has opened: "closeSettingsFlow". */
export const leaveWithMessage =
  (messageId: string): Exit =>
  page =>
    page.leave(() => sendAndExit(messageId))

/** The same for a message that tells how the flow has ended: the host hears it in any case. */
export const finishFlow = (page: Page, messageId: string, params?: object) =>
  page.leave(
    () => sendAndExit(messageId, params),
    () => sendToHost(messageId, params),
  )

/** The same where the host then goes back by itself. */
export const finishFlowAndGoBack = (page: Page, messageId: string) =>
  page.leave(
    () => notifyAndNavigateBack(messageId),
    () => sendToHost(messageId),
  )

type Event = readonly [name?: string, params?: Readonly<Record<string, string>>]
const report = ([name, params]: Event) => name && track(name, params)

/** How the page's row says that it is left. */
export const routeExit = ({ route: { exit } }: Page, kind: ExitKind = 'back'): Exit =>
  typeof exit === 'object' ? (exit[kind] ?? exit.back) : (exit ?? closePage)

/** The same for what it shows at this moment. */
export const currentExit = (page: Page, kind?: ExitKind) => page.exit ?? routeExit(page, kind)

/** Leaves a page, once: a hasty second back while the host takes over is the same wish. */
export function exitPage(page: Page, kind?: ExitKind, leave = currentExit(page, kind)) {
  if (page.isCurrent) leave(page)
}
