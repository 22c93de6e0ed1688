import { equals } from '../../records'
import { uuid } from '../uuid'
import type { Order } from './order'

/**
 * How often the user has tried to order something in a flow, and the ids under which the backend knows each order. The same order, tried
 * again, keeps its id, so that it is carried out once. What differs is another order, and so is what comes after its end: `wish` says all
 * that tells it from others.
 *
 *     export const moneyFlow = flow(() => new Attempts())
 *     const traceabilityId = moneyFlow.of(page).idFor(order, { pocket: pocket.id, kind, amount })
 */
export class Attempts {
  count = 1
  /** Of the latest order, or of the first one to come. */
  latest = uuid()
  private readonly sent: { readonly wish: unknown; readonly id: string; isDone?: true }[] = []

  idFor(order: Pick<Order<unknown>, 'onEnd'>, wish: unknown): string {
    const id = this.expected(wish)
    const sent: Attempts['sent'][number] = { wish, id }
    this.sent.push(sent)
    order.onEnd(({ state }) => {
      if (state !== 'done') return
      for (const each of this.sent) if (each.id === id) each.isDone = true
      this.count = 1
    })
    return id
  }

  /** The id that an order will have, for what is reported on the way to it. */
  expected(wish: unknown): string {
    const known = this.sent.find(sent => !sent.isDone && equals(sent.wish, wish))
    if (known) this.latest = known.id
    else if (this.sent.some(({ id }) => id === this.latest)) this.latest = uuid()
    return this.latest
  }
}
