import { apart, apartText } from '../../host-bridge/apart'
import { type BackendRequest, send } from '../../host-bridge/backend-request'
import { after } from '../../host-bridge/call-host'
import { logError } from '../../host-bridge/logger'
import { anything, enumeration, integer, type MemberOf, nested, oneOf, record } from '../../records'
import { type Order, UnconfirmedError } from './order'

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
 *     const payment = useOpeningOrder(order => trackTransaction(order, { start: startPayment(bill), status: paymentStatus }))
 *
 * Once the backend has taken it, whatever nobody can say is pending. Who waits for long reads that, and may go.
 */
export async function trackTransaction(
  order: Order<TransactionEnd>,
  { start, status }: Transaction,
): Promise<TransactionEnd> {
  order.meanwhile({ status: 'pending', message: '' }, 80_000)
  const started = await order.send(start)
  const { code, retry, time } = started.transaction
  let reply = started
  for (let left = Math.max(retry, 1); left > 0 && isOpen(reply); left--) {
    await after(time)
    if (order.isLeft) break
    // One that can't be asked now may say more the next time.
    reply = await send(status(code)).catch(() => reply)
  }
  const end = endOf(reply)
  if (end.status !== 'pending') return end
  order.meanwhile(end)
  throw new UnconfirmedError()
}

const isOpen = ({ transaction: { status } }: TransactionReply) =>
  !status || status === 'created' || status === 'pending'

function endOf({ transaction: { status, message }, payload }: TransactionReply): TransactionEnd {
  if (!status) {
    logError('Transaction', new Error('Transaction Status can not be null'))
    return { status: 'pending', message: '' }
  }
  return { status: status === 'created' ? 'pending' : status, message, payload }
}
