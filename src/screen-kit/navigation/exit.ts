import {
  navigateBackInHost,
  notifyAndNavigateBack,
  returnToHost,
  sendAndExit,
  sendToHost,
} from '../../host-bridge/host-messages'
import { track } from '../../host-bridge/tracking'
import type { Page } from './page'

/** A function that leaves a page, for example by closing it. */
export type Exit = (page: Page) => unknown
/** `back` is called by the back buttons, and `error` by the exit button of error views. */
export type Exits = Exit | { readonly back: Exit; readonly error?: Exit }
export type ExitKind = 'back' | 'error'

/** Closes the page and shows the page below. If there is none, returns to the host app. */
export const closePage: Exit = page => page.close()

/** Ignores the back button, for example while a payment is running. */
export const blockExit: Exit = () => {}

/** Disables the back button until an error view appears, for example after a timeout. */
export const blockExitUntilError: Exits = { back: blockExit, error: closePage }

/** Sends an analytics event, and returns to the screen from which this flow was opened. */
export const leaveModule =
  (...event: AnalyticsEvent): Exit =>
  page => {
    trackEvent(event)
    return page.leave(returnToHost)
  }

/** Like `leaveModule`, but uses the host app's own back navigation, and sends the analytics event afterwards. */
export const leaveWithHostBack =
  (...event: AnalyticsEvent): Exit =>
  page => {
    const exited = page.leave(navigateBackInHost)
    trackEvent(event)
    return exited
  }

/** Like `leaveModule`, but also removes the page, so that it isn't visible when the user comes back. */
export const removeAndLeave: Exit = page =>
  page.leave(() => {
    page.remove()
    return returnToHost()
  })

export const closeThenTrack =
  (...event: AnalyticsEvent): Exit =>
  page => {
    page.close()
    trackEvent(event)
  }

/** Like `leaveModule`, but returns to the host app with another message, such as "closeSettingsFlow". */
export const leaveWithMessage =
  (messageId: string): Exit =>
  page =>
    page.leave(() => sendAndExit(messageId))

/** Sends the result of a flow to the host app, and returns to the screen from which the flow was opened. */
export const finishFlow = (page: Page, messageId: string, params?: object) =>
  page.leave(
    () => sendAndExit(messageId, params),
    () => sendToHost(messageId, params),
  )

/** Like `finishFlow`, but uses the host app's own back navigation. */
export const finishFlowAndGoBack = (page: Page, messageId: string) =>
  page.leave(
    () => notifyAndNavigateBack(messageId),
    () => sendToHost(messageId),
  )

type AnalyticsEvent = readonly [name?: string, params?: Readonly<Record<string, string>>]
const trackEvent = ([name, params]: AnalyticsEvent) => name && track(name, params)

/** Returns the `exit` function of the route, or `closePage`. */
export const routeExit = ({ route: { exit } }: Page, kind: ExitKind = 'back'): Exit =>
  typeof exit === 'object' ? (exit[kind] ?? exit.back) : (exit ?? closePage)

/** Returns the exit function that `useExitHandler` has set, or else that of the route. */
export const currentExit = (page: Page, kind?: ExitKind) => page.exit ?? routeExit(page, kind)

/** Leaves a page if it is visible. A double tap on the back button therefore leaves only one page. */
export function exitPage(page: Page, kind?: ExitKind, exit = currentExit(page, kind)) {
  if (page.isVisible) exit(page)
}
