import { files } from '../../host-bridge/files'
import { logError } from '../../host-bridge/logger'
import { appSession } from '../../host-bridge/session'
import { anything, keyOf, readJson, writeJson } from '../../records'
import { type Order, type OrderEnd, UnconfirmedError } from './order'

/**
 * What has been ordered by opening a page that the host may open again, also after the WebView has died or was loaded anew. Found
 * there, it isn't ordered again. The browser keeps one note of a kind, until the user confirms another order of that kind. Once an
 * order has ended while the module lives, a page that is opened once more is a wish of its own.
 */
export const orderNotes = {
  /**
   * Runs an order of the user that `wish` tells from others, unless it runs already, or did before the module was started. The wish must
   * read the same after a new start.
   */
  async place<T>(order: Order<T>, noted: Noted<T>, run: () => Promise<T>): Promise<T> {
    const { kind, wish, lifetime = Number.POSITIVE_INFINITY } = noted
    const name = keyOf([appSession.user?.id, wish])
    const running = underway.get(kind)
    if (running?.name === name) {
      running.order.isShownElsewhere = true
      return resultOf((await running.order.end) as OrderEnd<T>) // the same order gives the same
    }
    const note = written.has(kind) ? undefined : read(kind)
    if (note?.order === name && Math.abs(Date.now() - Number(note.at ?? 0)) <= lifetime) {
      if (note.result === undefined) throw new UnconfirmedError()
      return note.result as T // written below
    }
    begin(order, noted, name)
    if (!write(kind, { order: name })) {
      // What only spares time may go for it.
      await files.keepLatest('', 0)
      write(kind, { order: name })
    }
    return run()
  },
  /** The user confirms anew: what comes next is another order, though it may look the same. */
  forget(kind: string) {
    underway.delete(kind)
    try {
      localStorage.removeItem(nameOf(kind))
    } catch {}
  },
}

interface Noted<T> {
  readonly kind: string
  readonly wish: unknown
  /** What is kept of the result, for JSON to write; by default, all of it. */
  readonly keep?: (result: T) => unknown
  /** Milliseconds for which the note counts, where nobody confirms anew. The phone's clock may be set back meanwhile. */
  readonly lifetime?: number
}

interface Note {
  readonly order?: unknown
  readonly result?: unknown
  readonly at?: unknown
}

const underway = new Map<
  string,
  { readonly name: string; readonly order: Pick<Order<unknown>, 'end' | 'isShownElsewhere'> }
>()
/** By this module, since it was started. */
const written = new Set<string>()

function begin<T>(order: Order<T>, { kind, keep = result => result }: Noted<T>, name: string) {
  const running = { name, order }
  underway.set(kind, running)
  order.end.then(end => {
    if (underway.get(kind) !== running) return // the note is that of a later order by now
    underway.delete(kind)
    if (end.state === 'done') write(kind, { order: name, result: keep(end.result) })
    if (end.state === 'refused') orderNotes.forget(kind)
  })
}

function resultOf<T>(end: OrderEnd<T>): T {
  if (end.state === 'done') return end.result
  throw end.state === 'refused' ? end.error : new UnconfirmedError()
}

const nameOf = (kind: string) => `ordered: ${kind}`

/** False where the browser has no room, or keeps nothing. */
function write(kind: string, note: Note): boolean {
  written.add(kind)
  try {
    localStorage.setItem(nameOf(kind), writeJson({ ...note, at: Date.now() }))
    return true
  } catch (error) {
    logError('Order note', error)
    return false
  }
}

function read(kind: string): Note | undefined {
  try {
    return Object(readJson(anything, localStorage.getItem(nameOf(kind)) ?? ''))
  } catch {
    return undefined
  }
}
