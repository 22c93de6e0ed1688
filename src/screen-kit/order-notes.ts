import { logError } from '../host-bridge/logger'
import { anything, readJson, writeJson } from '../records'
import { isRefusal } from './refusal'

/**
 * What has been ordered by opening a page that the host may open again, also after the WebView has died or was loaded anew. Found
 * there, it isn't ordered again. The browser keeps one note of a kind, until the user confirms another order of that kind. Once an
 * order has ended while the module lives, a page that is opened once more is a wish of its own.
 */
export const orderNotes = {
  /**
   * Runs an order that `order` tells from others, unless it runs already, or did before the module was started. Where nobody confirms
   * anew, a note counts for `lifetime` milliseconds.
   */
  async place<T>(kind: string, order: string, run: () => Promise<T>, lifetime = Number.POSITIVE_INFINITY): Promise<T> {
    const running = underway.get(kind)
    if (running?.order === order) return running.end as Promise<T> // the same order gives the same
    const note = written.has(kind) ? undefined : read(kind)
    if (note?.order !== order || Date.now() - Number(note.at ?? 0) > lifetime) return begin(kind, order, run)
    if (note.result === undefined) throw new Error('Nobody has said how it ended')
    return note.result as T // written below
  },
  /** The user confirms anew: what comes next is another order, though it may look the same. */
  forget(kind: string) {
    underway.delete(kind)
    try {
      localStorage.removeItem(nameOf(kind))
    } catch {}
  },
}

interface Note {
  readonly order?: unknown
  readonly result?: unknown
  readonly at?: unknown
}

const underway = new Map<string, { readonly order: string; readonly end: Promise<unknown> }>()
/** By this module, since it was started. */
const written = new Set<string>()

function begin<T>(kind: string, order: string, run: () => Promise<T>): Promise<T> {
  write(kind, { order })
  const end = run()
  const running = { order, end }
  underway.set(kind, running)
  // The note may be that of a later order by now.
  const settle = (change: () => void) => {
    if (underway.get(kind) !== running) return
    change()
    underway.delete(kind)
  }
  end.then(
    result => settle(() => write(kind, { order, result })),
    error => settle(() => isRefusal(error) && orderNotes.forget(kind)),
  )
  return end
}

const nameOf = (kind: string) => `ordered: ${kind}`

function write(kind: string, note: Note) {
  written.add(kind)
  try {
    localStorage.setItem(nameOf(kind), writeJson({ ...note, at: Date.now() }))
  } catch (error) {
    logError('Order note', error) // a browser that keeps nothing
  }
}

function read(kind: string): Note | undefined {
  try {
    return Object(readJson(anything, localStorage.getItem(nameOf(kind)) ?? ''))
  } catch {
    return undefined
  }
}
