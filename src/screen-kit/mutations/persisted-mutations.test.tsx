import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { ApiError } from '../../host-bridge/request-errors'
import { appSession } from '../../host-bridge/session'
import { openFromHost } from '../navigation/navigator'
import type { Page } from '../navigation/page'
import { runMutation } from './mutation'
import { UnconfirmedError } from './mutation-errors'
import { PersistedMutations } from './persisted-mutations'

const minute = 60_000
let page: Page
beforeEach(async () => {
  localStorage.clear()
  page = (await showOnPage(null)).page
  return () => localStorage.clear()
})

/** Reads the stored payments, as after a start of the module. Returns a function that pays, and resolves to the data or the failure. */
function start({ lifetime }: { lifetime?: number } = { lifetime: 15 * minute }) {
  const payments = new PersistedMutations('pay', lifetime)
  const pay = async (input: string, response: () => Promise<string> = async () => `new ${input}`) => {
    const result = await runMutation<string>(page, mutation =>
      payments.runOrRestore(mutation, input, response, data => data.replace('new', 'stored')),
    )
    return result.state === 'succeeded' ? result.data : result.state
  }
  return Object.assign(pay, { forget: () => payments.forget() })
}

test('restores each payment once after each crash, in any order', async () => {
  const pay = start()
  await Promise.all([pay('A'), pay('B')])
  await pay('C')
  for (const _ of ['first crash', 'second crash']) {
    const payAgain = start()
    for (const input of ['C', 'A', 'B']) expect(await payAgain(input)).toBe(`stored ${input}`)
  }
  const payAgain = start()
  await payAgain('A')
  expect(await payAgain('A')).toBe('new A')
})

test('after a crash and a new payment, the user can repeat the earlier payments', async () => {
  await start()('A')
  const pay = start()
  expect(await pay('B')).toBe('new B')
  expect(await pay('A')).toBe('new A')
})

test('without a lifetime, restores only the latest mutation, but also after a month', async () => {
  const pay = start({})
  await pay('A')
  await pay('B')
  vi.useFakeTimers({ now: Date.now() + 30 * 24 * 60 * minute, toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  expect(await start({})('B')).toBe('stored B')
  expect(await start({})('A')).toBe('new A')
})

const fail = (error: Error) => () => Promise.reject(error)
test.each([
  { circumstances: 'an unknown result', response: fail(new UnconfirmedError()), expected: 'unknown' },
  { circumstances: 'a rejection', response: fail(new ApiError('no_funds', 'No')), expected: 'rejected' },
  { circumstances: 'the sign-in of another user', nextUserId: '8', expected: 'new A' },
  { circumstances: '16 minutes', minutes: 16, expected: 'new A' },
])(
  'after $circumstances and a crash, the result is "$expected"',
  async ({ response, nextUserId, minutes, expected }) => {
    await start()('A', response)
    if (nextUserId) appSession.user = appSession.user?.with({ id: nextUserId })
    if (minutes) vi.useFakeTimers({ now: Date.now() + minutes * minute, toFake: ['Date'] })
    onTestFinished(() => void vi.useRealTimers())
    const pay = start()
    if (minutes) expect(localStorage).toHaveLength(0)
    expect(await pay('A')).toBe(expected)
  },
)

test('two equal mutations run only once at the same time, unless the user has confirmed again', async () => {
  const pay = start()
  const response = vi.fn(async () => 'approved')
  expect(await Promise.all([pay('A', response), pay('A', response)])).toEqual(['approved', 'approved'])
  expect(response).toHaveBeenCalledTimes(1)
  const first = pay('A', response)
  pay.forget()
  await Promise.all([first, pay('A', response)])
  expect(response).toHaveBeenCalledTimes(3)
})

test('the user can repeat a payment after leaving its page, even if the result arrives later', async () => {
  const pay = start()
  let finish = () => {}
  const lateResponse = () => new Promise<string>(resolve => (finish = () => resolve('new B')))
  const payments = [pay('A'), pay('B', lateResponse)]
  await payments[0]
  openFromHost('/', { clearStack: true })
  finish()
  await payments[1]
  await expect.poll(() => localStorage).toHaveLength(0)
})
