import { expect, onTestFinished, test, vi } from 'vitest'
import * as records from '../../records'
import { IdempotencyKeys } from './idempotency-keys'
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

test('a retry reuses the idempotency key, but another input gets a new key, and so does an equal input after a success', () => {
  const keys = new IdempotencyKeys()
  const initialKey = keys.latestKey
  const retry = runningMutation()
  const fifty = keys.keyFor(runningMutation(), { pocket: 'P', amount: 50 })
  const eighty = keys.keyFor(runningMutation(), { pocket: 'P', amount: 80 })
  expect(fifty).toBe(initialKey)
  expect(eighty).not.toBe(fifty)
  expect(keys.keyFor(retry, { pocket: 'P', amount: 50 })).toBe(fifty)
  expect(keys.latestKey).toBe(fifty)
  retry.succeed()
  expect([fifty, eighty]).not.toContain(keys.keyFor(runningMutation(), { pocket: 'P', amount: 50 }))
  expect(keys.keyFor(runningMutation(), { pocket: 'P', amount: 80 })).toBe(eighty)
})

test('a mutation uses the key that `nextKey` has returned for its input', () => {
  const keys = new IdempotencyKeys()
  const equalKeys = [keys.nextKey(50), keys.nextKey(80), keys.keyFor(runningMutation(), 80)]
  expect(new Set(equalKeys)).toHaveLength(1)
  const nextKey = keys.nextKey(90)
  expect(nextKey).not.toBe(equalKeys[0])
  expect(keys.keyFor(runningMutation(), 90)).toBe(nextKey)
})

test('a new flow reuses the key of an unconfirmed mutation, unless it can’t be retried or another mutation has succeeded', () => {
  const [lost, accepted, other] = [runningMutation(), runningMutation(), runningMutation()]
  const lostKey = new IdempotencyKeys().keyFor(lost, { balance: 100, amount: 50 })
  expect(new IdempotencyKeys().nextKey({ balance: 100, amount: 50 })).toBe(lostKey) // the mutation is still running
  lost.lose(true)
  expect(new IdempotencyKeys().nextKey({ balance: 100, amount: 50 })).toBe(lostKey)
  expect(new IdempotencyKeys().nextKey({ balance: 150, amount: 50 })).not.toBe(lostKey)

  const acceptedKey = new IdempotencyKeys().keyFor(accepted, { amount: 30 })
  accepted.lose(false)
  expect(new IdempotencyKeys().nextKey({ amount: 30 })).not.toBe(acceptedKey)

  new IdempotencyKeys().keyFor(other, { amount: -50 })
  other.succeed()
  expect(new IdempotencyKeys().nextKey({ balance: 100, amount: 50 })).not.toBe(lostKey)
})

test('`isUnconfirmedRetry` is true if an earlier attempt may have succeeded, but not if it was rejected', () => {
  const keys = new IdempotencyKeys()
  const send = () => {
    const mutation = runningMutation()
    keys.keyFor(mutation, { amount: 20 })
    return mutation
  }
  send().reject()
  const retry = send()
  expect(retry.isUnconfirmedRetry).toBe(false)
  retry.lose(false)
  const other = runningMutation()
  new IdempotencyKeys().keyFor(other, { amount: 10 })
  other.succeed()
  expect(send().isUnconfirmedRetry).toBe(true)
})

test('reuses the key of a mutation that was running when the WebView crashed, but not after an hour', async () => {
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', { getItem: (key: string) => stored.get(key), setItem: stored.set.bind(stored) })
  onTestFinished(() => void vi.unstubAllGlobals())
  const input = ({ record, string }: typeof records) => {
    class Draft extends record('Draft', { name: string }) {}
    return { amount: 70, draft: new Draft({ name: 'Viaje' }) }
  }
  const key = new IdempotencyKeys().keyFor(runningMutation(), input(records))
  vi.resetModules()
  const { IdempotencyKeys: ReloadedKeys } = await import('./idempotency-keys')
  const reloadedRecords = await import('../../records')
  reloadedRecords.hashKey(() => {}) // changes the keys that `hashKey` returns for later records
  expect(new ReloadedKeys().nextKey(input(reloadedRecords))).toBe(key)
  onTestFinished(() => void vi.useRealTimers())
  const now = Date.now()
  for (const hour of [1, -1]) {
    vi.useFakeTimers({ now: now + 3_600_000 * hour })
    expect(new ReloadedKeys().nextKey(input(reloadedRecords))).not.toBe(key)
  }
})
