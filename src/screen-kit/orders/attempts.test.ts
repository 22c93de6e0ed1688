import { expect, onTestFinished, test, vi } from 'vitest'
import * as records from '../../records'
import { Attempts } from './attempts'
import type { Order } from './order'

/** An order under way, and what ends it. */
function order() {
  let hear: Parameters<Order<unknown>['onEnd']>[0]
  const onEnd = (listener: typeof hear) => {
    hear = listener
  }
  const lose = (mayRepeat: boolean) => hear({ state: 'unknown', error: undefined, mayRepeat })
  return { onEnd, isInDoubt: false, end: () => hear({ state: 'done', result: undefined }), lose }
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

test('Who begins anew what nobody knows the end of tries it again, until something else is done or the order has been taken', () => {
  const [lost, taken, other] = [order(), order(), order()]
  const id = new Attempts().idFor(lost, { balance: 100, amount: 50 })
  expect(new Attempts().expected({ balance: 100, amount: 50 })).toBe(id) // also while it runs
  lost.lose(true)
  expect(new Attempts().expected({ balance: 100, amount: 50 })).toBe(id)
  expect(new Attempts().expected({ balance: 150, amount: 50 })).not.toBe(id)

  const idTaken = new Attempts().idFor(taken, { amount: 30 })
  taken.lose(false)
  expect(new Attempts().expected({ amount: 30 })).not.toBe(idTaken)

  new Attempts().idFor(other, { amount: -50 })
  other.end()
  expect(new Attempts().expected({ balance: 100, amount: 50 })).not.toBe(id)
})

test('An order under way when the WebView dies is known in the next one, for a while', async () => {
  const kept = new Map<string, string>()
  vi.stubGlobal('localStorage', { getItem: (key: string) => kept.get(key), setItem: kept.set.bind(kept) })
  onTestFinished(() => void vi.unstubAllGlobals())
  const wish = ({ record, text }: typeof records) => {
    class Draft extends record('Draft', { name: text }) {}
    return { amount: 70, draft: new Draft({ name: 'Viaje' }) }
  }
  const id = new Attempts().idFor(order(), wish(records))
  vi.resetModules()
  const { Attempts: Anew } = await import('./attempts')
  const recordsAnew = await import('../../records')
  recordsAnew.keyOf(() => {}) // other things are told apart there before
  expect(new Anew().expected(wish(recordsAnew))).toBe(id)
  onTestFinished(() => void vi.useRealTimers())
  const now = Date.now()
  for (const hour of [1, -1]) {
    vi.useFakeTimers({ now: now + 3_600_000 * hour })
    expect(new Anew().expected(wish(recordsAnew))).not.toBe(id)
  }
})
