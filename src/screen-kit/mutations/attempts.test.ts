import { expect, onTestFinished, test, vi } from 'vitest'
import * as records from '../../records'
import { Attempts } from './attempts'
import type { Mutation } from './mutation'
import { NotSentError } from './mutation-errors'

/** A fake mutation, with functions that publish its result. */
function runningMutation() {
  let publish: Parameters<Mutation<unknown>['onResult']>[0]
  const onResult = (listener: typeof publish) => {
    publish = listener
  }
  const lose = (canRetry: boolean) => publish({ state: 'unknown', error: undefined, canRetry })
  const reject = () => publish({ state: 'rejected', error: new NotSentError(), canRetry: true })
  return {
    onResult,
    isUnconfirmedRetry: false,
    succeed: () => publish({ state: 'succeeded', data: undefined }),
    lose,
    reject,
  }
}

test('a retry reuses the idempotency key, but a mutation with another input or after a success has a new key', () => {
  const attempts = new Attempts()
  const reported = attempts.latestKey
  const last = runningMutation()
  const fifty = attempts.keyFor(runningMutation(), { pocket: 'P', amount: 50 })
  const eighty = attempts.keyFor(runningMutation(), { pocket: 'P', amount: 80 })
  expect(fifty).toBe(reported)
  expect(eighty).not.toBe(fifty)
  expect(attempts.keyFor(last, { pocket: 'P', amount: 50 })).toBe(fifty)
  expect(attempts.latestKey).toBe(fifty)
  last.succeed()
  expect([fifty, eighty]).not.toContain(attempts.keyFor(runningMutation(), { pocket: 'P', amount: 50 }))
  expect(attempts.keyFor(runningMutation(), { pocket: 'P', amount: 80 })).toBe(eighty)
})

test('a mutation uses the key that `nextKey` has returned for its input', () => {
  const attempts = new Attempts()
  const reported = [attempts.nextKey(50), attempts.nextKey(80), attempts.keyFor(runningMutation(), 80)]
  expect(new Set(reported)).toHaveLength(1)
  const changed = attempts.nextKey(90)
  expect(changed).not.toBe(reported[0])
  expect(attempts.keyFor(runningMutation(), 90)).toBe(changed)
})

test('a new flow reuses the key of an unconfirmed mutation, until the backend accepts it or another mutation succeeds', () => {
  const [lost, taken, other] = [runningMutation(), runningMutation(), runningMutation()]
  const id = new Attempts().keyFor(lost, { balance: 100, amount: 50 })
  expect(new Attempts().nextKey({ balance: 100, amount: 50 })).toBe(id) // it is still running
  lost.lose(true)
  expect(new Attempts().nextKey({ balance: 100, amount: 50 })).toBe(id)
  expect(new Attempts().nextKey({ balance: 150, amount: 50 })).not.toBe(id)

  const idTaken = new Attempts().keyFor(taken, { amount: 30 })
  taken.lose(false)
  expect(new Attempts().nextKey({ amount: 30 })).not.toBe(idTaken)

  new Attempts().keyFor(other, { amount: -50 })
  other.succeed()
  expect(new Attempts().nextKey({ balance: 100, amount: 50 })).not.toBe(id)
})

test('a retry is unconfirmed if the first attempt may have succeeded, but not if it was rejected', () => {
  const attempts = new Attempts()
  const send = () => {
    const mutation = runningMutation()
    attempts.keyFor(mutation, { amount: 20 })
    return mutation
  }
  send().reject()
  const retry = send()
  expect(retry.isUnconfirmedRetry).toBe(false)
  retry.lose(false)
  const other = runningMutation()
  new Attempts().keyFor(other, { amount: 10 })
  other.succeed()
  expect(send().isUnconfirmedRetry).toBe(true)
})

test('reuses the key of a mutation that was running when the WebView was killed, but not an hour later', async () => {
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', { getItem: (key: string) => stored.get(key), setItem: stored.set.bind(stored) })
  onTestFinished(() => void vi.unstubAllGlobals())
  const input = ({ record, string }: typeof records) => {
    class Draft extends record('Draft', { name: string }) {}
    return { amount: 70, draft: new Draft({ name: 'Viaje' }) }
  }
  const id = new Attempts().keyFor(runningMutation(), input(records))
  vi.resetModules()
  const { Attempts: ReloadedAttempts } = await import('./attempts')
  const reloadedRecords = await import('../../records')
  reloadedRecords.hashKey(() => {}) // changes the keys that `hashKey` returns for later records
  expect(new ReloadedAttempts().nextKey(input(reloadedRecords))).toBe(id)
  onTestFinished(() => void vi.useRealTimers())
  const now = Date.now()
  for (const hour of [1, -1]) {
    vi.useFakeTimers({ now: now + 3_600_000 * hour })
    expect(new ReloadedAttempts().nextKey(input(reloadedRecords))).not.toBe(id)
  }
})
