import { createContext, use, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import type { Country } from '../../host-bridge/country'
import type { HostMessage } from '../../host-bridge/host-message'
import { onHostMessage } from '../../host-bridge/host-messages'
import type { HostUser } from '../../host-bridge/host-user'
import { track } from '../../host-bridge/tracking'
import { blockExit, type Exit, type ExitKind, exitPage } from './exit'
import type { Page } from './page'

/** The page that a component stands on, with what was loaded for it. */
interface PageContext {
  readonly page: Page
  readonly country: Country
  /** Known on pages whose texts come from the host. */
  readonly user: HostUser | undefined
}
export const PageContext = createContext<PageContext | undefined>(undefined)

export function usePage(): PageContext & { exit: (kind?: ExitKind) => void } {
  const context = use(PageContext)
  if (!context) throw new Error('There is no page here')
  return { ...context, exit: kind => exitPage(context.page, kind) }
}

export const useCountry = () => usePage().country

/** The page's edition of its feature. Mexico has modules of its own, whose names end in "_mx". */
export const useEditionOf = <Edition>(editions: { readonly generic: Edition; readonly mexican: Edition }): Edition =>
  /^\/?\w+_mx\//.test(usePage().page.options.name) ? editions.mexican : editions.generic

/** While the component stands, the page is left like this, whatever its route says; without an exit, as before. */
export function useExitHandler(exit: Exit | undefined) {
  const { page } = usePage()
  const leave = useEffectEvent(() => exit?.(page))
  const decides = exit !== undefined
  const stays = exit === blockExit
  useEffect(() => {
    if (!decides) return
    page.exit = stays ? blockExit : () => leave()
    return () => {
      page.exit = undefined
    }
  }, [page, decides, stays])
}

/** Reports, once a page, that the screen was seen, if there is an event for it. */
export function useTrackView(event: string | undefined, params?: Readonly<Record<string, string>>) {
  const { page } = usePage()
  useEffect(() => {
    if (event) page.runOnce(`viewed ${event}`, () => track(event, params))
  })
}

/** Reports each new thing that the component shows, and none again when the page is merely uncovered. */
export function useTrackChange<T>(thing: T | undefined, report: (thing: T) => void) {
  const reported = useRef<T>(undefined)
  useEffect(() => {
    if (thing === reported.current) return
    reported.current = thing
    if (thing !== undefined) report(thing)
  })
}

/** Reports that the page was left, however that came. */
export function useTrackExit(event: string) {
  const { page } = usePage()
  useEffect(() => page.runOnce(`left ${event}`, () => page.onClose(() => track(event))))
}

/** Hears a message of the host as long as the page stands, also while another one is seen. */
export function useHostMessage(messageId: string, handler: (params: string | undefined) => void) {
  const { page } = usePage()
  const latest = page.getOrCreate(`hears ${messageId}`, () => {
    const latest = { handler }
    const hear = ({ messageId: id, params }: HostMessage) =>
      id === messageId && page.receivesMessages && latest.handler(params)
    page.onClose(onHostMessage(hear))
    return latest
  })
  useLayoutEffect(() => {
    latest.handler = handler
  })
}
