import { number, record } from '../../../records'
import type { CashbackRemoteConfig } from '../cashback-configuration'

/** How close the user is to the maximum amount of cashback. */
export class CashbackLimits extends record('CashbackLimits', {
  accumulatedCashback: number,
  maxCashbackLimit: number,
  /** Percentage, from 0 to 100. */
  cashbackLimitProgress: number,
}) {}

/** Undefined if the user is far from the limit. */
export type LimitStatus = CashbackLimits | 'reached' | undefined

/** Returns a status once the user has earned at least `lowerLimitProgress` percent of the limit. */
export const limitStatusByPercentage = (amount: number, { upperLimit, lowerLimitProgress }: CashbackRemoteConfig) =>
  limitStatus(amount, upperLimit, limits => limits.cashbackLimitProgress >= Math.min(lowerLimitProgress, 100))

/** Returns a status if the user has earned a certain amount of cashback. */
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
