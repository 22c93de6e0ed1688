import { equals } from '../records'
import { uuid } from './uuid'

/**
 * The ids under which the backend knows what is ordered in a flow. The same order, tried again, keeps its id, so that it is carried out
 * once; what has been changed is another order.
 *
 *     export const moneyFlow = flow(() => ({ ids: new OrderIds(), attempt: 1 }))
 *     const traceabilityId = moneyFlow.getState().ids.of({ pocket: pocket.id, amount })
 */
export class OrderIds {
  /** Of the latest order, or of the first one to come. */
  latest = uuid()
  private readonly known: { readonly order: unknown; readonly id: string }[] = []

  of(order: unknown): string {
    const id = this.expected(order)
    this.known.push({ order, id })
    return id
  }

  /** The id that an order will have, for what is reported on the way to it. */
  expected(order: unknown): string {
    const known = this.known.find(known => equals(known.order, order))
    if (known) this.latest = known.id
    else if (this.known.some(({ id }) => id === this.latest)) this.latest = uuid()
    return this.latest
  }
}
