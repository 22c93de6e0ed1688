import { expect, test } from 'vitest'
import { CashbackRemoteConfig } from '../cashback-configuration'
import { type CashbackLimit, limitByAmount, limitByShare } from './cashback-limit'

const config = new CashbackRemoteConfig({ lowerLimit: 500, upperLimit: 1000 })
const shownAs = (limit: CashbackLimit) => (typeof limit === 'object' ? limit.cashbackLimitProgress : limit)

test.each([
  [limitByShare, 949, undefined],
  [limitByShare, 950, 95],
  [limitByShare, 1000, 'reached'],
  [limitByAmount, 499, undefined],
  [limitByAmount, 500, 50],
  [limitByAmount, 1000, 'reached'],
])('%o with %d of 1000 earned shows %s', (rule, amount, shown) => {
  expect(shownAs(rule(amount, config))).toBe(shown)
})

test.each([limitByShare, limitByAmount])('Where no limit is set, none is reached', rule => {
  expect(rule(100, new CashbackRemoteConfig({}))).toBeUndefined()
})
