import { createContext, use, useEffect } from 'react'
import type { Country } from '../../host-bridge/country'
import { onHostMessage } from '../../host-bridge/host-messages'
import type { HostUser } from '../../host-bridge/host-user'
import { track } from '../../host-bridge/tracking'
import { type ExitKind, exitPage } from './exit'
import type { Page } from './page'

/** The page that a component stands on, with what was loaded for it. */
export interface PageContext {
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

/** Reports, once a visit, that the screen was seen. */
export function useViewed(event: string, params?: Readonly<Record<string, string>>) {
  const { page } = usePage()
  useEffect(() => page.once(`viewed ${event}`, () => track(event, params)))
}

/** Hears a message of the host while the screen is the one that is seen. */
export function useHostMessage(messageId: string, handler: (params: string | undefined) => void) {
  useEffect(() => onHostMessage(message => message.messageId === messageId && handler(message.params)))
}
