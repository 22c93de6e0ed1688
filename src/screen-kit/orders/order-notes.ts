import { files } from '../../host-bridge/files'
import { anything, real, record, text } from '../../records'
import { isWithin, keptOrders, nameOfOrder } from './kept-orders'
import { type Order, type OrderEnd, UnconfirmedError } from './order'

/**
 * What has been ordered by opening a page that the host may open again, also after the WebView has died or was loaded anew. Found
 * there, it isn't ordered again. The browser keeps one note of a kind, until the user confirms another order of that kind. Once an
 * order has ended while the module lives, a page that is opened once more is a wish of its own.
 */
export const orderNotes = {
  /** Runs an order of the user that `wish` tells from others, unless it runs already, or did before the module was started. */
  async place<T>(order: Order<T>, noted: Noted<T>, run: () => Promise<T>): Promise<T> {
    const { kind, wish, lifetime = Number.POSITIVE_INFINITY } = noted
    const name = nameOfOrder(wish)
    const running = underway.get(kind)
    if (running?.name === name) {
      running.order.isShownElsewhere = true
      return resultOf((await running.order.end) as OrderEnd<T>) // the same order gives the same
    }
    const note = written.has(kind) ? undefined : keptOrders.read(placeOf(kind), Note)
    if (note?.order === name && isWithin(lifetime, note.at)) {
      if (note.result === undefined) throw new UnconfirmedError()
      return note.result as T // written below
    }
    begin(order, noted, name)
    if (!write(kind, name)) {
      // What only spares time may go for it.
      await files.keepLatest('', 0)
      write(kind, name)
    }
    return run()
  },
  /** The user confirms anew: what comes next is another order, though it may look the same. */
  forget(kind: string) {
    underway.delete(kind)
    keptOrders.delete(placeOf(kind))
  },
}

interface Noted<T> {
  readonly kind: string
  readonly wish: unknown
  /** What is kept of the result, for JSON to write; by default, all of it. */
  readonly keep?: (result: T) => unknown
  /** Milliseconds for which the note counts, where nobody confirms anew. */
  readonly lifetime?: number
}

class Note extends record('Note', { order: text, result: anything.optional(), at: real }) {}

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
    if (end.state === 'done') write(kind, name, keep(end.result))
    if (end.state === 'refused') orderNotes.forget(kind)
  })
}

function resultOf<T>(end: OrderEnd<T>): T {
  if (end.state === 'done') return end.result
  throw end.state === 'refused' ? end.error : new UnconfirmedError()
}

const placeOf = (kind: string) => `ordered: ${kind}`

function write(kind: string, order: string, result?: unknown) {
  written.add(kind)
  return keptOrders.write(placeOf(kind), new Note({ order, result, at: Date.now() }))
}
