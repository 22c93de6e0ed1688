import { createContext, use } from 'react'
import type { SduiPageController } from './sdui-page-controller'

export const SduiContext = createContext<SduiPageController | undefined>(undefined)

/** Returns the controller of the nearest enclosing server-driven page, modal or card. */
export function useSdui(): SduiPageController {
  const sdui = use(SduiContext)
  if (!sdui) throw new Error('useSdui must be used within a server-driven page')
  return sdui
}
