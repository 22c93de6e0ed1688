import { expect, onTestFinished, test, vi } from 'vitest'
import people from '../../../dev-host/host/people.json'
import { IdempotencyKeys } from './idempotency-keys'
import type { Mutation } from './mutation'
import { NotSentError } from './mutation-errors'

/** A fake mutation, with functions that publish its result. */
function runningMutation() {
  let publish: Parameters<Mutation<unknown>['onResult']>[0]
  const onResult = (listener: typeof publish) => {
    publish = listener
  }
  const lose = (canRetry: boolean) => publish({ state: 'unknown', error: undefined, canRetry, isAccepted: false })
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
  const initialKey = keys.peek()
  const retry = runningMutation()
  const fifty = keys.keyFor(runningMutation(), { pocket: 'P', amount: 50 })
  const eighty = keys.keyFor(runningMutation(), { pocket: 'P', amount: 80 })
  expect(fifty).toBe(initialKey)
  expect(eighty).not.toBe(fifty)
  expect(keys.keyFor(retry, { pocket: 'P', amount: 50 })).toBe(fifty)
  retry.succeed()
  expect([fifty, eighty]).not.toContain(keys.keyFor(runningMutation(), { pocket: 'P', amount: 50 }))
  expect(keys.keyFor(runningMutation(), { pocket: 'P', amount: 80 })).toBe(eighty)
})

test('a mutation uses the key that `peek` has returned for its input', () => {
  const keys = new IdempotencyKeys()
  const equalKeys = [keys.peek(50), keys.peek(80), keys.keyFor(runningMutation(), 80)]
  expect(new Set(equalKeys)).toHaveLength(1)
  const nextKey = keys.peek(90)
  expect(nextKey).not.toBe(equalKeys[0])
  expect(keys.keyFor(runningMutation(), 90)).toBe(nextKey)
})

test('a new flow reuses the key of an unconfirmed mutation, unless it can’t be retried or another mutation has succeeded', () => {
  const [lost, accepted, other] = [runningMutation(), runningMutation(), runningMutation()]
  const lostKey = new IdempotencyKeys().keyFor(lost, { balance: 100, amount: 50 })
  expect(new IdempotencyKeys().peek({ balance: 100, amount: 50 })).toBe(lostKey) // the mutation is still running
  lost.lose(true)
  expect(new IdempotencyKeys().peek({ balance: 100, amount: 50 })).toBe(lostKey)
  expect(new IdempotencyKeys().peek({ balance: 150, amount: 50 })).not.toBe(lostKey)

  const acceptedKey = new IdempotencyKeys().keyFor(accepted, { amount: 30 })
  accepted.lose(false)
  expect(new IdempotencyKeys().peek({ amount: 30 })).not.toBe(acceptedKey)

  new IdempotencyKeys().keyFor(other, { amount: -50 })
  other.succeed()
  expect(new IdempotencyKeys().peek({ balance: 100, amount: 50 })).not.toBe(lostKey)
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

test('`isUnconfirmedRetry` is also true if another flow has learned that the mutation has succeeded', () => {
  const [first, second, retry] = [runningMutation(), runningMutation(), runningMutation()]
  const keys = new IdempotencyKeys()
  new IdempotencyKeys().keyFor(first, { name: 'Sol' })
  keys.keyFor(second, { name: 'Sol' })
  second.lose(true)
  first.succeed()
  keys.keyFor(retry, { name: 'Sol' })
  expect(retry.isUnconfirmedRetry).toBe(true)
})

const hour = 3_600_000
test.each([
  { userId: 'user-7', hours: 0, reusesKey: true },
  { userId: 'user-7', hours: 1, reusesKey: false },
  { userId: 'user-7', hours: -1, reusesKey: false },
  { userId: '', hours: 0, reusesKey: false }, // another user may have signed in
  { userId: 'user-7', hours: 0, reusesKey: true, storedAs: 'orders in doubt' }, // by the previous release
])(
  'after a crash and $hours hours, a retry of the user "$userId" reuses the key: $reusesKey',
  async ({ userId, hours, reusesKey, storedAs }) => {
    const stored = new Map<string, string>()
    vi.stubGlobal('localStorage', {
      getItem: (key: string) => stored.get(key),
      setItem: stored.set.bind(stored),
      removeItem: stored.delete.bind(stored),
    })
    onTestFinished(() => {
      vi.unstubAllGlobals()
      vi.useRealTimers()
    })
    /** Loads the code again, and returns the key for an equal transfer. */
    const start = async () => {
      vi.resetModules()
      const [{ IdempotencyKeys }, { hashKey, record, string }, { appSession }, { HostUser }] = await Promise.all([
        import('./idempotency-keys'),
        import('../../records'),
        import('../../host-bridge/session'),
        import('../../host-bridge/host-user'),
      ])
      appSession.user = HostUser.parse({ ...people.sofia, id: userId })
      if (stored.size > 0) hashKey(() => {}) // changes the keys that `hashKey` returns for later records
      class Draft extends record('Draft', { name: string }) {}
      return () => new IdempotencyKeys().keyFor(runningMutation(), { amount: 70, draft: new Draft({ name: 'Viaje' }) })
    }
    const key = (await start())()
    expect([...stored.values()].join()).not.toMatch(/user-7|Viaje/)
    const [[name, value] = []] = stored
    if (storedAs && name && value && stored.delete(name)) stored.set(storedAs, value)
    vi.useFakeTimers({ now: Date.now() + hours * hour })
    const getKey = await start()
    expect(stored.size).toBe(hours === 0 ? 1 : 0)
    expect(getKey() === key).toBe(reusesKey)
  },
)
