import { createContext, use, useEffect, useEffectEvent, useLayoutEffect } from 'react'
import { duringPress, thisPress } from '../../design-system/press/use-press'
import type { Country } from '../../host-bridge/country'
import { untilCovered } from '../../host-bridge/device'
import { onHostMessage, sendToHost } from '../../host-bridge/host-messages'
import type { HostUser } from '../../host-bridge/host-user'
import { logError } from '../../host-bridge/logger'
import { track } from '../../host-bridge/tracking'
import { type Exit, type ExitKind, exitPage } from './exit'
import type { Page } from './page'

/** The page that a component stands on, with what was loaded for it. */
interface PageContext {
  readonly page: Page
  readonly country: Country
  /** Known on pages whose texts come from the host. */
  readonly user: HostUser | undefined
}
export const CurrentPage = createContext<PageContext | undefined>(undefined)

export function usePage(): PageContext & { exit: (kind?: ExitKind) => void } {
  const context = use(CurrentPage)
  if (!context) throw new Error('There is no page here')
  return { ...context, exit: kind => exitPage(context.page, kind) }
}

export const useCountry = () => usePage().country

/** The page's edition of its feature. Mexico has modules of its own, whose names end in "_mx". */
export const useEditionOf = <Edition>(editions: { readonly generic: Edition; readonly mexican: Edition }): Edition =>
  /^\/?\w+_mx\//.test(usePage().page.options.name) ? editions.mexican : editions.generic

/** While the component stands, the page is left like this, whatever its route says; without an exit, as before. */
export function useExit(exit: Exit | undefined) {
  const { page } = usePage()
  const leave = useEffectEvent(() => exit?.(page))
  const decides = exit !== undefined
  useEffect(() => {
    if (!decides) return
    page.exit = () => leave()
    return () => {
      page.exit = undefined
    }
  }, [page, decides])
}

/** Reports, once a visit, that the screen was seen, if there is an event for it. */
export function useViewed(event: string | undefined, params?: Readonly<Record<string, string>>) {
  const { page } = usePage()
  useEffect(() => {
    if (event) page.once(`viewed ${event}`, () => track(event, params))
  })
}

/** Reports that the page was left, however that came. */
export function useLeft(event: string) {
  const { page } = usePage()
  useEffect(() => page.once(`left ${event}`, () => page.onClose(() => track(event))))
}

/**
 * Something that the user does in the host, such as to authenticate: the returned function asks for it, and the answer comes as a
 * message of its own. One wish takes one answer, on the page that had it; what nobody has asked for is not heard. While another page
 * is seen, the answer waits for this one, but not for long: it permits what follows. A handler that gives false has heard something
 * else, and the wish still waits.
 */
export function useHostAnswer(question: string, answer: string, handler: (params: string) => unknown) {
  const { page } = usePage()
  const wish = page.keep(answer, () => new Wish(page, answer))
  useLayoutEffect(() => {
    wish.handler = handler
  })
  return (params?: string | object) => {
    wish.permitted = page.permission()
    wish.goOn = thisPress()
    return duringPress(untilCovered(sendToHost(question, params)))
  }
}

class Wish {
  /** Only while it waits. */
  permitted?: () => Promise<void>
  handler?: (params: string) => unknown
  /** What was pressed waits for what the answer leads to. */
  goOn = thisPress()

  constructor(page: Page, answer: string) {
    page.onClose(onHostMessage(({ messageId, params }) => void (messageId === answer && params && this.hear(params))))
  }

  private async hear(params: string) {
    const { permitted } = this
    try {
      await permitted?.()
    } catch {
      if (this.permitted === permitted) this.permitted = undefined
    }
    // Another answer may have come first, or the user has asked anew.
    if (!permitted || this.permitted !== permitted) return
    this.permitted = undefined
    try {
      this.goOn(() => {
        const heard = this.handler?.(params)
        if (heard === false) this.permitted = permitted
        return heard
      })
    } catch (error) {
      logError('Answer of the host', error)
    }
  }
}

/** Hears a message of the host as long as the page stands, also while another one is seen. */
export function useHostMessage(messageId: string, handler: (params: string | undefined) => void) {
  const { page } = usePage()
  const latest = page.keep(`hears ${messageId}`, () => {
    const latest = { handler }
    page.onClose(onHostMessage(message => message.messageId === messageId && latest.handler(message.params)))
    return latest
  })
  useLayoutEffect(() => {
    latest.handler = handler
  })
}
