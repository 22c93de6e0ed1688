import { number, record } from '../../../records'
import type { CashbackRemoteConfig } from '../cashback-configuration'

/** The user's progress towards the maximum amount of cashback. The module sends it to the host app, which explains the limit. */
export class CashbackLimits extends record('CashbackLimits', {
  accumulatedCashback: number,
  maxCashbackLimit: number,
  /** Percentage, from 0 to 100. */
  cashbackLimitProgress: number,
}) {}

/** The limit warning on the home page: the progress if the user is close to the limit, or "reached". Undefined means no warning. */
export type LimitStatus = CashbackLimits | 'reached' | undefined

/** The redesigned home page warns users who have earned a certain percentage of the limit. */
export const limitStatusByPercentage = (amount: number, { upperLimit, lowerLimitProgress }: CashbackRemoteConfig) =>
  limitStatus(amount, upperLimit, limits => limits.cashbackLimitProgress >= Math.min(lowerLimitProgress, 100))

/** On the classic home page, users are close to the limit when they have earned the amount `lowerLimit`. */
export const limitStatusByAmount = (amount: number, { upperLimit, lowerLimit }: CashbackRemoteConfig) =>
  limitStatus(amount, upperLimit, () => amount >= lowerLimit)

function limitStatus(amount: number, upperLimit: number, isNear: (limits: CashbackLimits) => boolean): LimitStatus {
  if (upperLimit <= 0) return undefined
  const limits = new CashbackLimits({
    accumulatedCashback: amount,
    maxCashbackLimit: upperLimit,
    cashbackLimitProgress: (amount * 100) / upperLimit,
  })
  if (!isNear(limits)) return undefined
  return amount >= upperLimit ? 'reached' : limits
}
