import { equals } from '../records'
import { uuid } from './uuid'

/**
 * The ids under which the backend knows what is ordered in a flow. The same order, tried again, keeps its id, so that it is carried out
 * once; what has been changed is another order. The first id is there before its order: reports name it from the start.
 *
 *     export const moneyFlow = flow(() => ({ ids: new OrderIds(), attempt: 1 }))
 *     const traceabilityId = moneyFlow.getState().ids.of({ pocket: pocket.id, amount })
 */
export class OrderIds {
  latest = uuid()
  private readonly known: { readonly order: unknown; readonly id: string }[] = []

  of(order: unknown): string {
    const known = this.known.find(known => equals(known.order, order))
    if (known) this.latest = known.id
    else {
      if (this.known.length > 0) this.latest = uuid()
      this.known.push({ order, id: this.latest })
    }
    return this.latest
  }
}
