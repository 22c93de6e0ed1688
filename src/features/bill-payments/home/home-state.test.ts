import { expect, test } from 'vitest'
import { BillPaymentsRemoteConfig } from '../remote-config'
import { homeStateAt } from './home-state'

const configWith = (timeRestriction?: string, timeRestrictionText?: string) =>
  new BillPaymentsRemoteConfig({ timeRestriction, timeRestrictionText })

test.each([
  ['8-20', 'de 8 a 20', [8, 19], [7, 20, 0]],
  ['20-8', 'de noche', [], [0, 7, 8, 20, 23]],
  ['8-12-20', 'con siesta', [0, 13], []],
  ['8-20', undefined, [0, 23], []],
  [undefined, 'siempre', [3], []],
])('determines from the opening hours "%s" when payments are available', (hours, text, open, closed) => {
  for (const hour of open) expect(homeStateAt(hour, configWith(hours, text)).isOpen).toBe(true)
  for (const hour of closed) {
    expect(homeStateAt(hour, configWith(hours, text))).toMatchObject({ isOpen: false, restrictionText: text })
  }
})

test('all features are available without a configuration, and with invalid opening hours', () => {
  const everything = { isOpen: true, payAgainEnabled: true, rechargesCategoryEnabled: true, myServicesV2Enabled: true }
  expect(homeStateAt(3, undefined)).toMatchObject(everything)
  expect(homeStateAt(3, configWith('8h-20h', 'de 8 a 20'))).toMatchObject(everything)
  expect(homeStateAt(3, configWith())).toMatchObject({ isOpen: true, payAgainEnabled: false })
})
