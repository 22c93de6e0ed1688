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

test('What is only considered takes no id from what is then ordered', () => {
  const ids = new OrderIds()
  const reported = [ids.expected(50), ids.expected(80), ids.of(80)]
  expect(new Set(reported)).toHaveLength(1)
  const changed = ids.expected(90)
  expect(changed).not.toBe(reported[0])
  expect(ids.of(90)).toBe(changed)
})
