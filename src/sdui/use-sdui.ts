import { createContext, use } from 'react'
import type { SduiPageController } from './page/sdui-page-controller'

export const SduiContext = createContext<SduiPageController | undefined>(undefined)

/** Returns the controller of the server-driven page, or of the modal or card that contains the component. */
export function useSdui(): SduiPageController {
  const sdui = use(SduiContext)
  if (!sdui) throw new Error('useSdui must be used within a server-driven page')
  return sdui
}
