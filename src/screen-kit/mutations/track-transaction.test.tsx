import { expect, onTestFinished, test, vi } from 'vitest'
import { openModule } from '../../../dev-host/testing/open-module'
import { get, put } from '../../host-bridge/backend-request'
import { returnToHost } from '../../host-bridge/host-messages'
import { handleUserInput, isModuleActive } from '../../host-bridge/module-state'
import { topPage } from '../navigation/navigator'
import { runMutation } from './mutation'
import { TransactionResponse, type TransactionResult, trackTransaction } from './track-transaction'

const payment = {
  start: put('zeltoPay', 'payment', TransactionResponse),
  status: (code: string) => get('zeltoPay', `payment/${code}`, TransactionResponse),
}
const accepted = { code: 'T1', status: 'PENDING', retry: 3, time: 5 }
const created = { status: 'CREATED', message: 'Aún no' }

test.each([
  ['isn’t polled if the first response is final', [{ status: 'REJECTED' }], 'rejected', ''],
  ['is polled until it is final', [accepted, created, { status: 'APPROVED', message: 'Listo' }], 'approved', 'Listo'],
  ['is pending if the last poll isn’t final', [accepted, created, open, created], 'pending', 'Aún no'],
  ['is polled once by default', [{ status: 'SOON' }, { status: 'CANCELED' }], 'canceled', ''],
  [
    'is polled again after an error or an empty response',
    [accepted, undefined, {}, { status: 'APPROVED' }],
    'approved',
    '',
  ],
  [
    'is polled even if the response has invalid fields',
    [{ ...accepted, code: 7, message: {} }, { status: 'APPROVED' }],
    'approved',
    '',
  ],
  ['is pending if every poll fails', [accepted, undefined, undefined, undefined], 'pending', ''],
])('a transaction %s', async (_, responses, status, message) => {
  const { host, page } = await openPage()
  for (const transaction of responses) {
    if (transaction) host.replyNext('payment', responseWith(transaction))
    else host.failNext('payment')
  }
  expect(await runMutation<TransactionResult>(page, mutation => trackTransaction(mutation, payment))).toMatchObject({
    data: { status, message },
  })
  expect(host.requests.filter(({ path }) => path.startsWith('payment'))).toHaveLength(responses.length)
})

test('first returns a pending transaction after the timeout, and later publishes the final status', async () => {
  const { host, page } = await openPage()
  const onResult = vi.fn()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const responses = [{ ...accepted, time: 50_000 }, created, { status: 'APPROVED' }]
  for (const transaction of responses) host.replyNext('payment', responseWith(transaction))
  const result = runMutation<TransactionResult>(page, mutation => {
    mutation.onResult(onResult)
    return trackTransaction(mutation, payment)
  })
  await vi.advanceTimersByTimeAsync(90_000)
  expect(await result).toMatchObject({ state: 'unknown', data: { status: 'pending' } })
  await vi.advanceTimersByTimeAsync(20_000)
  await expect.poll(() => onResult.mock.lastCall).toMatchObject([{ state: 'succeeded', data: { status: 'approved' } }])
})

test('continues polling while the user is on a screen of the host', async () => {
  const { host, page } = await openPage()
  const responses = [{ ...accepted, time: 1500 }, { status: 'APPROVED' }]
  for (const transaction of responses) host.replyNext('payment', responseWith(transaction))
  const result = runMutation<TransactionResult>(page, mutation => trackTransaction(mutation, payment))
  await expect.poll(() => host.requests.some(({ path }) => path.startsWith('payment'))).toBe(true)
  returnToHost()
  const press = () => {
    handleUserInput()
    return isModuleActive()
  }
  await expect.poll(press).toBe(true)
  expect(await result).toMatchObject({ state: 'succeeded', data: { status: 'approved' } })
})

async function openPage() {
  const host = await openModule({ route: '/' })
  await expect.poll(() => host.isReady).toBe(true)
  const page = topPage()
  if (!page) throw new Error('No page is open')
  return { host, page }
}

const responseWith = (transaction: object) =>
  JSON.stringify({ requestResultType: 'success', result: JSON.stringify({ transaction }) })
