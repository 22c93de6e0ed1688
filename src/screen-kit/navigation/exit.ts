import { leaveToHost, navigateBackInHost, sendToHost } from '../../host-bridge/host-messages'
import { track } from '../../host-bridge/tracking'
import { isOnlyPage, pop } from './navigator'
import type { Page } from './page'

/**
 * How one leaves a page. One exit serves the toolbar's back, an error view's exit and the system's back; where a page
 * tells them apart, it names each.
 */
export type Exit = () => unknown
export type Exits = Exit | { readonly back: Exit; readonly error?: Exit; readonly system?: Exit }
export type ExitKind = 'back' | 'error' | 'system'

/** Closes the page; where no page of the module lies below, the host goes back. */
export const closePage = (result?: unknown) => (isOnlyPage() ? leaveToHost() : pop(result))

/** The page can't be left: what it shows must first come to its end. */
export const stay: Exit = () => {}

/** The host goes back to what stood before the module; an event is sent first. */
export const leaveModule =
  (...event: Event): Exit =>
  () => {
    report(event)
    return leaveToHost()
  }

/** The same by the host's own back; here the event follows. */
export const leaveByHostBack =
  (...eventAfter: Event): Exit =>
  () => {
    const left = navigateBackInHost()
    report(eventAfter)
    return left
  }

export const closeThenLeave: Exit = () => {
  pop()
  return leaveToHost()
}

export const closeThenTrack =
  (...event: Event): Exit =>
  () => {
    pop()
    report(event)
  }

/** Ends a flow that the host drives: "closeSettingsFlow". */
export const endHostFlow =
  (messageId: string): Exit =>
  () =>
    sendToHost(messageId)

type Event = readonly [name?: string, params?: Readonly<Record<string, string>>]
const report = ([name, params]: Event) => name && track(name, params)

/** Leaves a page, once, however often it is asked for. */
export function exitPage(page: Page, kind: ExitKind = 'back') {
  if (page.closed || leaving.has(page)) return
  const { exit } = page.route
  const leave = page.exit ?? (typeof exit === 'object' ? (exit[kind] ?? exit.back) : (exit ?? closePage))
  const left = leave()
  leaving.add(page)
  // A double tap leaves once. Later the page can be left again: the host may refuse, come back to it, or never answer.
  Promise.allSettled([Promise.race([left, after(3000)]), after(500)]).then(() => leaving.delete(page))
}
const leaving = new WeakSet<Page>()
const after = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))
