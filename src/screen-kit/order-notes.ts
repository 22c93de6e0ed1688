import { logError } from '../host-bridge/logger'

/**
 * What has been ordered by opening a page that the host may open again, after the WebView has died or was loaded anew. Found there, it
 * isn't ordered again. The browser keeps one note of a kind, until the user confirms another order of that kind. While the module
 * lives it knows by itself what it has ordered, and a page that is opened once more is a wish of its own.
 */
export const orderNotes = {
  /** `order` tells it, and whose it is, from others. */
  find<T>(kind: string, order: string): { readonly result?: T } | undefined {
    const note = written.has(kind) ? undefined : read(kind)
    return note?.order === order ? (note as { readonly result?: T }) : undefined // written below
  },
  write(kind: string, order: string, result?: unknown) {
    written.add(kind)
    try {
      localStorage.setItem(nameOf(kind), JSON.stringify({ order, result }))
    } catch (error) {
      logError('Order note', error) // a browser that keeps nothing
    }
  },
  forget(kind: string) {
    try {
      localStorage.removeItem(nameOf(kind))
    } catch {}
  },
}

/** By this module, since it was started. */
const written = new Set<string>()

const nameOf = (kind: string) => `ordered: ${kind}`

function read(kind: string): { readonly order?: unknown } | undefined {
  try {
    return Object(JSON.parse(localStorage.getItem(nameOf(kind)) ?? 'null'))
  } catch {
    return undefined
  }
}
