import { apart, apartText } from '../host-bridge/apart'
import { type BackendRequest, send, sendPatiently } from '../host-bridge/backend-request'
import { after, SilenceError, within } from '../host-bridge/call-host'
import { logError } from '../host-bridge/logger'
import { ApiError, wordsFor } from '../host-bridge/request-errors'
import { anything, enumeration, integer, type MemberOf, nested, oneOf, record } from '../records'
import type { Page } from './navigation/page'

const TransactionState = enumeration('TransactionState', {
  created: 'CREATED',
  pending: 'PENDING',
  approved: 'APPROVED',
  rejected: 'REJECTED',
  canceled: 'CANCELED',
  serverError: 'SERVER_ERROR',
})
type TransactionState = MemberOf<typeof TransactionState>

class TransactionStatus extends record('TransactionStatus', {
  code: apartText('code'),
  message: apartText('message'),
  /** How often to ask for the end, and how many milliseconds apart: what the first reply says holds. */
  retry: apart(integer.or(0)),
  status: oneOf(TransactionState.readOr('created')).optional(),
  time: apart(integer.or(0)),
}) {}

/** What the backend says when a transaction is started, and each time when it is asked how it stands. */
export class TransactionReply extends record('TransactionReply', {
  transaction: nested(TransactionStatus),
  /** What it tells of the product, in a form of its own. */
  payload: anything.optional(),
}) {}

interface Transaction {
  readonly start: BackendRequest<TransactionReply>
  readonly status: (code: string) => BackendRequest<TransactionReply>
}

export interface TransactionEnd {
  readonly status: Exclude<TransactionState, 'created'>
  readonly message: string
  readonly payload?: unknown
}

/**
 * Starts a transaction of the backend and follows it to its end, as often as the first reply says. This is what an order does:
 *
 *     const payment = useOpeningOrder((_, amend) => trackTransaction({ start: startPayment(bill), status: paymentStatus }, page, amend))
 *
 * It fails only where the start failed, or wasn't answered. Once the backend has taken it, whatever nobody can say is pending. Who
 * waits for long reads that, and may go; `amend` takes the end when it comes later.
 */
export async function trackTransaction(
  { start, status }: Transaction,
  page: Page,
  amend: (end: TransactionEnd) => void,
): Promise<TransactionEnd> {
  let isTaken = false

  async function follow() {
    const started = await sendPatiently(start)
    isTaken = true
    const { code, retry, time } = started.transaction
    let reply = started
    for (let left = Math.max(retry, 1); left > 0 && isOpen(reply); left--) {
      await after(time)
      if (page.isLeft) break
      // One that can't be asked now may say more the next time.
      reply = await send(status(code)).catch(() => reply)
    }
    return endOf(reply)
  }

  const end = follow()
  try {
    return await within(patience, end)
  } catch (error) {
    if (!(error instanceof SilenceError)) throw error
    end.then(
      end => end.status !== 'pending' && amend(end),
      error => error instanceof ApiError && amend({ status: 'rejected', message: wordsFor(error, '') }),
    )
    if (!isTaken) throw error
    return pending
  }
}

const patience = 80_000
const pending: TransactionEnd = { status: 'pending', message: '' }

const isOpen = ({ transaction: { status } }: TransactionReply) =>
  !status || status === 'created' || status === 'pending'

function endOf({ transaction: { status, message }, payload }: TransactionReply): TransactionEnd {
  if (!status) {
    logError('Transaction', new Error('Transaction Status can not be null'))
    return pending
  }
  return { status: status === 'created' ? 'pending' : status, message, payload }
}
