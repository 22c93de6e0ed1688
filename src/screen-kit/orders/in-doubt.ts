import { list, nested, real, record, text } from '../../records'
import { isWithin, keptOrders, nameOfOrder } from './kept-orders'

class Doubt extends record('Doubt', { order: text, id: text, at: real }) {}

/**
 * The ids of orders of which nobody knows what came, whichever flow they are from: who begins them anew tries them again. They count for
 * a while, as things may later stand again as they did then.
 */
export const inDoubt = {
  has: (id: string) => known().some(doubt => doubt.id === id),
  idOf: (wish: unknown) => known().find(({ order }) => order === nameOfOrder(wish))?.id,
  add: (wish: unknown, id: string) => keep([...known(), new Doubt({ order: nameOfOrder(wish), id, at: Date.now() })]),
  delete: (id: string) => keep(known().filter(doubt => doubt.id !== id)),
  clear: () => keep([]),
}

const known = () => {
  doubts ??= keptOrders.read(place, list(nested(Doubt))) ?? []
  return doubts.filter(({ at }) => isWithin(lifetime, at))
}
let doubts: readonly Doubt[] | undefined
const lifetime = 15 * 60_000

/** Without room, they are known until the module ends. */
function keep(now: readonly Doubt[]) {
  doubts = now
  keptOrders.write(place, now)
}
const place = 'orders in doubt'
