import { expect, test } from 'vitest'
import { CashbackRemoteConfig } from '../cashback-configuration'
import { type LimitStatus, limitStatusByAmount, limitStatusByPercentage } from './cashback-limit'

const config = new CashbackRemoteConfig({ lowerLimit: 500, upperLimit: 1000 })
const progressOf = (status: LimitStatus) => (typeof status === 'object' ? status.cashbackLimitProgress : status)

test.each([
  [limitStatusByPercentage, 949, undefined],
  [limitStatusByPercentage, 950, 95],
  [limitStatusByPercentage, 1000, 'reached'],
  [limitStatusByAmount, 499, undefined],
  [limitStatusByAmount, 500, 50],
  [limitStatusByAmount, 1000, 'reached'],
])('%o for %d of 1000 returns %s', (limitStatus, amount, expected) => {
  expect(progressOf(limitStatus(amount, config))).toBe(expected)
})

test.each([limitStatusByPercentage, limitStatusByAmount])(
  '%o returns no warning if no limit is configured',
  limitStatus => {
    expect(limitStatus(100, new CashbackRemoteConfig({}))).toBeUndefined()
  },
)
