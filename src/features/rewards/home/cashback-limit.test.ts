import { expect, test } from 'vitest'
import { CashbackRemoteConfig } from '../cashback-configuration'
import { type LimitStatus, limitStatusByAmount, limitStatusByPercentage } from './cashback-limit'

const config = new CashbackRemoteConfig({ lowerLimit: 500, upperLimit: 1000 })
const shownAs = (limit: LimitStatus) => (typeof limit === 'object' ? limit.cashbackLimitProgress : limit)

test.each([
  [limitStatusByPercentage, 949, undefined],
  [limitStatusByPercentage, 950, 95],
  [limitStatusByPercentage, 1000, 'reached'],
  [limitStatusByAmount, 499, undefined],
  [limitStatusByAmount, 500, 50],
  [limitStatusByAmount, 1000, 'reached'],
])('%o with %d of 1000 earned shows %s', (rule, amount, shown) => {
  expect(shownAs(rule(amount, config))).toBe(shown)
})

test.each([limitStatusByPercentage, limitStatusByAmount])('Where no limit is set, none is reached', rule => {
  expect(rule(100, new CashbackRemoteConfig({}))).toBeUndefined()
})
