import { clearNoise } from '../../../design-system/money/clear-noise'
import type { Pocket } from '../records'
import type { PocketTransactionArgs } from './records'
import { transferConfigs } from './transfer-configs'

export function applyTransfer({ pocket, amount, kind }: PocketTransactionArgs): Pocket {
  const balance = clearNoise((pocket.balance ?? 0) + transferConfigs[kind].sign * amount)
  const goal = pocket.amount
  return pocket.with({ balance, average: goal > 0 ? Math.min(100, (100 * balance) / goal) : pocket.average })
}
