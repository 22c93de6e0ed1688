import { logError } from '../../host-bridge/logger'
import { appSession } from '../../host-bridge/session'
import { type Readable, type ReadBy, readJson, writeJson } from '../../records'

/** What the browser keeps of orders, since the WebView may die while one runs. */
export const keptOrders = {
  read<R extends Readable>(place: string, readable: R): ReadBy<R> | undefined {
    try {
      return readJson(readable, localStorage.getItem(place) ?? '')
    } catch {
      return undefined
    }
  },
  /** False where the browser has no room, or keeps nothing. */
  write(place: string, value: object): boolean {
    try {
      localStorage.setItem(place, writeJson(value))
      return true
    } catch (error) {
      logError('Kept orders', error)
      return false
    }
  },
  delete(place: string) {
    try {
      localStorage.removeItem(place)
    } catch {}
  },
}

/** By what an order of the user is known again, also after a new start: there, `keyOf` may give the same record another key. */
export const nameOfOrder = (wish: unknown) => writeJson([appSession.user?.id, wish])

/** The phone's clock may have been set back since. */
export const isWithin = (lifetime: number, at: number) => Math.abs(Date.now() - at) <= lifetime
