import { expect, test } from 'vitest'
import { Attempts } from './attempts'
import type { Order } from './order'

/** An order under way, and what ends it well. */
function order() {
  let hear: Parameters<Order<unknown>['onEnd']>[0]
  const onEnd = (listener: typeof hear) => {
    hear = listener
  }
  return { onEnd, end: () => hear({ state: 'done', result: undefined }) }
}

test('An order that is tried again keeps its id, a changed one has its own, and so has what comes after its end', () => {
  const attempts = new Attempts()
  const reported = attempts.latest
  const last = order()
  const fifty = attempts.idFor(order(), { pocket: 'P', amount: 50 })
  const eighty = attempts.idFor(order(), { pocket: 'P', amount: 80 })
  expect(fifty).toBe(reported)
  expect(eighty).not.toBe(fifty)
  expect(attempts.idFor(last, { pocket: 'P', amount: 50 })).toBe(fifty)
  expect(attempts.latest).toBe(fifty)
  last.end()
  expect([fifty, eighty]).not.toContain(attempts.idFor(order(), { pocket: 'P', amount: 50 }))
  expect(attempts.idFor(order(), { pocket: 'P', amount: 80 })).toBe(eighty)
})

test('What is only considered takes no id from what is then ordered', () => {
  const attempts = new Attempts()
  const reported = [attempts.expected(50), attempts.expected(80), attempts.idFor(order(), 80)]
  expect(new Set(reported)).toHaveLength(1)
  const changed = attempts.expected(90)
  expect(changed).not.toBe(reported[0])
  expect(attempts.idFor(order(), 90)).toBe(changed)
})
