import { createContext, use } from 'react'
import type { SduiPageController } from './page/sdui-page-controller'

export const CurrentSduiPage = createContext<SduiPageController | undefined>(undefined)

/** The server-driven page that a component stands on. */
export function useSdui(): SduiPageController {
  const sdui = use(CurrentSduiPage)
  if (!sdui) throw new Error('There is no server-driven page here')
  return sdui
}
