import { clearNoise } from '../../../design-system/money/clear-noise'
import type { Pocket } from '../records'
import { moneyMoves } from './money-moves'
import type { PocketTransactionArgs } from './records'

/** The pocket once the money has moved. */
export function pocketAfter({ pocket, amount, kind }: PocketTransactionArgs): Pocket {
  const balance = clearNoise((pocket.balance ?? 0) + moneyMoves[kind].intoPocket * amount)
  const goal = pocket.amount
  return pocket.with({ balance, average: goal > 0 ? Math.min(100, (100 * balance) / goal) : pocket.average })
}
