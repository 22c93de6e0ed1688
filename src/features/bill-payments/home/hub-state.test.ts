import { expect, test } from 'vitest'
import { BillPaymentsRemoteConfig } from '../remote-config'
import { hubStateAt } from './hub-state'

const configured = (timeRestriction?: string, timeRestrictionText?: string) =>
  new BillPaymentsRemoteConfig({ timeRestriction, timeRestrictionText })

test.each([
  ['8-20', 'de 8 a 20', [8, 19], [7, 20, 0]],
  ['20-8', 'de noche', [], [0, 7, 8, 20, 23]],
  ['8-12-20', 'con siesta', [0, 13], []],
  ['8-20', undefined, [0, 23], []],
  [undefined, 'siempre', [3], []],
])('Opening hours of %s', (hours, text, open, closed) => {
  for (const hour of open) expect(hubStateAt(hour, configured(hours, text)).isOpen).toBe(true)
  for (const hour of closed) {
    expect(hubStateAt(hour, configured(hours, text))).toMatchObject({ isOpen: false, restrictionText: text })
  }
})

test('Everything is offered until a configuration says otherwise, and when nobody understands it', () => {
  const everything = { isOpen: true, payAgainEnabled: true, rechargesCategoryEnabled: true, myServicesV2Enabled: true }
  expect(hubStateAt(3, undefined)).toMatchObject(everything)
  expect(hubStateAt(3, configured('8h-20h', 'de 8 a 20'))).toMatchObject(everything)
  expect(hubStateAt(3, configured())).toMatchObject({ isOpen: true, payAgainEnabled: false })
})
