import {
  navigateBackInHost,
  notifyAndNavigateBack,
  returnToHost,
  sendAndExit,
  sendToHost,
} from '../../host-bridge/host-messages'
import { track } from '../../host-bridge/tracking'
import type { Page } from './page'

/** The function that runs when the user leaves a page. */
export type Exit = (page: Page) => unknown
/** `back` is for the back button of the toolbar and of the system. `error` is for the exit button of an error view, by default `back`. */
export type Exits = Exit | { readonly back: Exit; readonly error?: Exit }
export type ExitKind = 'back' | 'error'

/** Closes the page and shows the one below. If there is none, the module returns to the host. */
export const closePage: Exit = page => page.close()

/** Ignores the back button. For pages that the user can't leave before their task is complete. */
export const blockExit: Exit = () => {}

/** Ignores the back button until the error view appears. The user is never stuck, because every mutation has a timeout. */
export const blockExitUntilError: Exits = { back: blockExit, error: closePage }

/** Ends the visit: the user returns to the previous visit, or to the host if there is none. The analytics event is sent before. */
export const leaveModule =
  (...event: AnalyticsEvent): Exit =>
  page => {
    trackEvent(event)
    return page.leave(returnToHost)
  }

/** Ends the visit like `leaveModule`, but with the host's own back navigation, and sends the analytics event afterwards. */
export const leaveWithHostBack =
  (...event: AnalyticsEvent): Exit =>
  page => {
    const exited = page.leave(navigateBackInHost)
    trackEvent(event)
    return exited
  }

/** Ends the visit like `leaveModule`, and removes the page, so that it isn't visible when the host shows the module again. */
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

/** Ends the visit with a message, such as "closeSettingsFlow", after which the host continues its own flow. */
export const leaveWithMessage =
  (messageId: string): Exit =>
  page =>
    page.leave(() => sendAndExit(messageId))

/** Ends the visit with a message that reports the result of the flow. The host receives it even if the user stays in the module. */
export const finishFlow = (page: Page, messageId: string, params?: object) =>
  page.leave(
    () => sendAndExit(messageId, params),
    () => sendToHost(messageId, params),
  )

/** Ends the visit like `finishFlow`, for messages after which the host must also navigate back. */
export const finishFlowAndGoBack = (page: Page, messageId: string) =>
  page.leave(
    () => notifyAndNavigateBack(messageId),
    () => sendToHost(messageId),
  )

type AnalyticsEvent = readonly [name?: string, params?: Readonly<Record<string, string>>]
const trackEvent = ([name, params]: AnalyticsEvent) => name && track(name, params)

/** Returns the exit that the page's route declares. */
export const routeExit = ({ route: { exit } }: Page, kind: ExitKind = 'back'): Exit =>
  typeof exit === 'object' ? (exit[kind] ?? exit.back) : (exit ?? closePage)

/** Returns the page's current exit, which a mounted component can override with `useExitHandler`. */
export const currentExit = (page: Page, kind?: ExitKind) => page.exit ?? routeExit(page, kind)

/** Leaves a page. Has no effect while it isn't visible, so that a double tap on the back button leaves only one page. */
export function exitPage(page: Page, kind?: ExitKind, exit = currentExit(page, kind)) {
  if (page.isCurrent) exit(page)
}
