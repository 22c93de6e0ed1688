import { createContext, use, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { Country } from '../../host-bridge/country'
import type { HostMessage } from '../../host-bridge/host-message'
import { onHostMessage } from '../../host-bridge/host-messages'
import type { HostUser } from '../../host-bridge/host-user'
import { track } from '../../host-bridge/tracking'
import type { BackHandler, Page } from './page'

/** The data that the components of a page can read with `usePage`. */
interface PageContextValue {
  readonly page: Page
  readonly country: Country
  /** Defined only on pages whose texts the host translates. */
  readonly user: HostUser | undefined
}
export const PageContext = createContext<PageContextValue | undefined>(undefined)

/** Returns the page that contains the component. */
export function usePage(): PageContextValue {
  const context = use(PageContext)
  if (!context) throw new Error('usePage was called outside of a page')
  return context
}

export const useCountry = () => usePage().country

/** Returns `mexico` if the name of the page begins with a segment such as "bill_payments_mx". */
export const useMarketOf = <Market>(markets: { readonly otherMarkets: Market; readonly mexico: Market }): Market =>
  /^\/?\w+_mx\//.test(usePage().page.options.name) ? markets.mexico : markets.otherMarkets

/**
 * Sets what the back button does while the component is mounted. If several components call this hook, the latest one decides. `undefined`
 * has no effect.
 */
export function useBackHandler(handler: BackHandler | undefined) {
  const { page } = usePage()
  // Created during the first render, because effects run again in another order when a covered page becomes visible.
  const [key] = useState(() => ++lastHandlerKey)
  useEffect(() => {
    if (!handler) return
    page.backHandlers.set(key, handler)
    return () => void page.backHandlers.delete(key)
  })
}
let lastHandlerKey = 0

/** Sends an analytics event once, when the component is first visible. */
export function useTrackView(event: string | undefined, params?: Readonly<Record<string, string>>) {
  const { page } = usePage()
  useEffect(() => {
    if (event) page.runOnce(`viewed ${event}`, () => track(event, params))
  })
}

/** Calls `report` when the value is first defined, and after each change. `useEffect(…, [value])` would also run when a covered page becomes visible again. */
export function useTrackChange<T>(value: T | undefined, report: (value: T) => void) {
  const reported = useRef<T>(undefined)
  useEffect(() => {
    if (value === reported.current) return
    reported.current = value
    if (value !== undefined) report(value)
  })
}

export function useTrackExit(event: string) {
  const { page } = usePage()
  useEffect(() => page.runOnce(`left ${event}`, () => page.onClose(() => track(event))))
}

/** Handles messages of the host until the page closes. An effect would miss messages that arrive while the page is covered. */
export function useHostMessage(messageId: string, handler: (params: string | undefined) => void) {
  const { page } = usePage()
  useUniqueOnPage(`handlers for the message "${messageId}"`)
  const latest = page.getOrCreate(`message handler ${messageId}`, () => {
    const latest = { handler }
    const handleMessage = ({ messageId: id, params }: HostMessage) =>
      id === messageId && page.receivesMessages && latest.handler(params)
    page.onClose(onHostMessage(handleMessage))
    return latest
  })
  useLayoutEffect(() => {
    latest.handler = handler
  })
}

/** Throws an error if two mounted components of a page pass the same description, because they would share their state. */
export function useUniqueOnPage(description: string) {
  const { page } = usePage()
  const usage = page.getOrCreate(`usage of ${description}`, () => ({ isMounted: false }))
  useLayoutEffect(() => {
    if (usage.isMounted) throw new Error(`${page.options.routeName} has two ${description}`)
    usage.isMounted = true
    return () => {
      usage.isMounted = false
    }
  }, [usage, page, description])
}
