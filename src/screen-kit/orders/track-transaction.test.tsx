/*
 * Checks how a backend transaction is followed from its first reply to its end, against a
 * development host that is given its replies beforehand. The tests run `trackTransaction` inside
 * `carryOut`, so they see both what the tracking returns and how the order reports what stays
 * open. Replies are queued before the order starts, because its first request goes out without any
 * further step.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { openModule } from '../../../dev-host/testing/open-module'
import { get, put } from '../../host-bridge/backend-request'
import { leaveToHost } from '../../host-bridge/host-messages'
import { comeBack, isHere } from '../../host-bridge/presence'
import { topPage } from '../navigation/navigator'
import { carryOut } from './order'
import { type TransactionEnd, TransactionReply, trackTransaction } from './track-transaction'

const payment = {
  start: put('zeltoPay', 'payment', TransactionReply),
  status: (code: string) => get('zeltoPay', `payment/${code}`, TransactionReply),
}
/**
 * With `retry: 3` and `time: 5`, up to three questions follow this reply, 5 ms apart, so the
 * longest rows have four replies.
 */
const taken = { code: 'T1', status: 'PENDING', retry: 3, time: 5 }
const open = { status: 'CREATED', message: 'Aún no' }

test.each([
  ['ends with the first reply, where that says so', [{ status: 'REJECTED' }], 'rejected', ''],
  ['is followed to its end', [taken, open, { status: 'APPROVED', message: 'Listo' }], 'approved', 'Listo'],
  ['is pending when it has no end after the last question', [taken, open, open, open], 'pending', 'Aún no'],
  ['is asked for once where nothing else is said', [{ status: 'SOON' }, { status: 'CANCELED' }], 'canceled', ''],
  ['is followed over answers that fail or say nothing', [taken, undefined, {}, { status: 'APPROVED' }], 'approved', ''],
  [
    'is followed whatever is odd about it',
    [{ ...taken, code: 7, message: {} }, { status: 'APPROVED' }],
    'approved',
    '',
  ],
  ['is pending when its status stays out of reach', [taken, undefined, undefined, undefined], 'pending', ''],
])('A transaction %s', async (_, replies, status, message) => {
  const { host, page } = await openPage()
  for (const transaction of replies) {
    if (transaction) host.replyNext('payment', reply(transaction))
    else host.failNext('payment')
  }
  // The rows compare `result` and not `state`: a transaction that stays pending ends as `unknown`,
  // and its result is what `meanwhile` was given last.
  expect(await carryOut<TransactionEnd>(page, order => trackTransaction(order, payment))).toMatchObject({
    result: { status, message },
  })
  // The start and each question count, failed ones too. Asking on after an end, or stopping early,
  // breaks this. The `SOON` row has no `retry`, yet one question is still asked: two requests.
  expect(host.requests.filter(({ path }) => path.startsWith('payment'))).toHaveLength(replies.length)
})

test('An end that comes after the user was told to wait no longer is told as well', async () => {
  const { host, page } = await openPage()
  const show = vi.fn()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const replies = [{ ...taken, time: 50_000 }, open, { status: 'APPROVED' }]
  for (const transaction of replies) host.replyNext('payment', reply(transaction))
  const told = carryOut<TransactionEnd>(page, order => {
    order.onEnd(show)
    return trackTransaction(order, payment)
  })
  // Questions fall due at 50 and 100 seconds, and patience ends at 80. By 90 only `CREATED` has
  // come, so pending was told; 20 seconds more reach `APPROVED`.
  await vi.advanceTimersByTimeAsync(90_000)
  expect(await told).toMatchObject({ state: 'unknown', result: { status: 'pending' } })
  await vi.advanceTimersByTimeAsync(20_000)
  await expect.poll(() => show.mock.lastCall).toMatchObject([{ state: 'done', result: { status: 'approved' } }])
})

test('A transaction is followed on for who has left for a moment, and sees its page again', async () => {
  const { host, page } = await openPage()
  const replies = [{ ...taken, time: 1500 }, { status: 'APPROVED' }]
  for (const transaction of replies) host.replyNext('payment', reply(transaction))
  const told = carryOut<TransactionEnd>(page, order => trackTransaction(order, payment))
  // Leaving before the request is out would make `order.send` throw, and nothing would be ordered.
  // The later question isn't held back that way: only a closed page stops it.
  await expect.poll(() => host.requests.some(({ path }) => path.startsWith('payment'))).toBe(true)
  leaveToHost()
  const press = () => {
    comeBack()
    return isHere()
  }
  await expect.poll(press).toBe(true)
  expect(await told).toMatchObject({ state: 'done', result: { status: 'approved' } })
})

async function openPage() {
  const host = await openModule({ route: '/' })
  await expect.poll(() => host.isReady).toBe(true)
  const page = topPage()
  if (!page) throw new Error('No page is open')
  return { host, page }
}

/**
 * The transaction is JSON within JSON: `result` is itself a string.
 */
const reply = (transaction: object) =>
  JSON.stringify({ requestResultType: 'success', result: JSON.stringify({ transaction }) })
