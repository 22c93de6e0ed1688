import { expect, test } from 'vitest'
import { OrderIds } from './order-ids'

test('An order that is tried again keeps its id, and a changed one has its own', () => {
  const ids = new OrderIds()
  const reported = ids.latest
  const fifty = ids.of({ pocket: 'P', amount: 50 })
  const eighty = ids.of({ pocket: 'P', amount: 80 })
  expect(fifty).toBe(reported)
  expect(eighty).not.toBe(fifty)
  expect(ids.of({ pocket: 'P', amount: 50 })).toBe(fifty)
  expect(ids.latest).toBe(fifty)
})
