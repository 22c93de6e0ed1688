import { number, record } from '../../../records'
import type { CashbackRemoteConfig } from '../cashback-configuration'

/** How far the user's cashback is from its limit. The host explains it under the same names. */
export class CashbackLimits extends record('CashbackLimits', {
  accumulatedCashback: number,
  maxCashbackLimit: number,
  /** Of a hundred. */
  cashbackLimitProgress: number,
}) {}

/** The limits once they are near, or that they are reached; nothing while they are far, or where there are none. */
export type LimitStatus = CashbackLimits | 'reached' | undefined

/** The redesigned home warns from a share of the limit on, at the latest when it is reached. */
export const limitStatusByPercentage = (amount: number, { upperLimit, lowerLimitProgress }: CashbackRemoteConfig) =>
  limitStatus(amount, upperLimit, limits => limits.cashbackLimitProgress >= Math.min(lowerLimitProgress, 100))

/** The earlier home warns from an amount on. */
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
