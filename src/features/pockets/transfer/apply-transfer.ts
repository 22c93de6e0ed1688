import { roundFloat } from '../../../design-system/money/round-float'
import type { Pocket } from '../records'
import type { PocketTransactionArgs } from './records'
import { transferConfigs } from './transfer-configs'

export function applyTransfer({ pocket, amount, kind }: PocketTransactionArgs): Pocket {
  const balance = roundFloat((pocket.balance ?? 0) + transferConfigs[kind].sign * amount)
  const goal = pocket.amount
  return pocket.with({ balance, average: goal > 0 ? Math.min(100, (100 * balance) / goal) : pocket.average })
}
