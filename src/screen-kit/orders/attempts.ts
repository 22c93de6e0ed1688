import { equals } from '../../records'
import { uuid } from '../uuid'
import { inDoubt } from './in-doubt'
import type { Order } from './order'

/**
 * How often the user has tried to order something in a flow, and the ids under which the backend knows each order. The same order, tried
 * again, keeps its id, so that it is carried out once. What differs is another order, and so is what comes after its end: `wish` says all
 * that tells it from others, also how things stood when the user began.
 *
 *     export const moneyFlow = flow(() => new Attempts())
 *     const traceabilityId = moneyFlow.of(page).idFor(order, { pocket: pocket.id, balance: pocket.balance, kind, amount })
 */
export class Attempts {
  count = 1
  /** Of the latest order, or of the first one to come. */
  latest = uuid()
  private readonly sent: { readonly wish: unknown; readonly id: string; isDone?: true }[] = []

  idFor(order: Pick<Order<unknown>, 'onEnd' | 'isInDoubt'>, wish: unknown): string {
    const id = this.expected(wish)
    this.sent.push({ wish, id })
    order.isInDoubt ||= inDoubt.has(id)
    inDoubt.add(wish, id)
    order.onEnd(end => {
      if (end.state !== 'unknown' || !end.mayRepeat) inDoubt.delete(id)
      if (end.state !== 'done') return
      for (const each of this.sent) if (each.id === id) each.isDone = true
      this.count = 1
      inDoubt.clear() // what comes now isn't the order of before, though things may stand as they did then
    })
    return id
  }

  /** The id that an order will have, for what is reported on the way to it. */
  expected(wish: unknown): string {
    const known = this.sent.find(sent => !sent.isDone && equals(sent.wish, wish))?.id ?? inDoubt.idOf(wish)
    if (known) this.latest = known
    else if (this.sent.some(({ id }) => id === this.latest)) this.latest = uuid()
    return this.latest
  }
}
