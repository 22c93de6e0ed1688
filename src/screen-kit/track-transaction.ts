import { type BackendRequest, send } from '../host-bridge/backend-request'
import { after, within } from '../host-bridge/call-host'
import { logError } from '../host-bridge/logger'
import { anything, enumeration, integer, type MemberOf, nested, oneOf, record, text } from '../records'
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
  code: text.or(''),
  message: text.or(''),
  /** How often to ask for the end, and how many milliseconds apart: what the first reply says holds. */
  retry: integer.or(0),
  status: oneOf(TransactionState.readOr('created')).optional(),
  time: integer.or(0),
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
 * Starts a transaction of the backend and follows it to its end. This is what an order does:
 *
 *     const payment = useOpeningOrder(() => trackTransaction({ start: startPayment(bill), status: paymentStatus }, page))
 *
 * It fails only where the start failed. Once the backend has taken it, whatever nobody can say is pending.
 */
export async function trackTransaction({ start, status }: Transaction, page: Page): Promise<TransactionEnd> {
  const started = await send(start)

  async function follow() {
    const { code, retry, time } = started.transaction
    let reply = started
    for (let left = Math.max(retry, 1); left > 0 && isOpen(reply); left--) {
      await after(time)
      if (page.closed) break
      reply = await send(status(code))
    }
    return reply
  }

  try {
    const { transaction, payload } = await within(patience, follow())
    if (!transaction.status) throw new Error('Transaction Status can not be null')
    return {
      status: transaction.status === 'created' ? 'pending' : transaction.status,
      message: transaction.message,
      payload,
    }
  } catch (error) {
    logError('Transaction', error)
    return { status: 'pending', message: '' }
  }
}

const patience = 80_000

const isOpen = ({ transaction: { status } }: TransactionReply) => status === 'created' || status === 'pending'
