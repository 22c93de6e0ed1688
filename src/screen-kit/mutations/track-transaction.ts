import { type BackendRequest, send } from '../../host-bridge/backend-request'
import { delay } from '../../host-bridge/call-host'
import { lenient, lenientText } from '../../host-bridge/lenient'
import { logError } from '../../host-bridge/logger'
import { type EnumMember, enumeration, integer, nested, picklist, record, unknown } from '../../records'
import type { Mutation } from './mutation'
import { UnconfirmedError } from './mutation-errors'

const TransactionState = enumeration('TransactionState', {
  created: 'CREATED',
  pending: 'PENDING',
  approved: 'APPROVED',
  rejected: 'REJECTED',
  canceled: 'CANCELED',
  serverError: 'SERVER_ERROR',
})
type TransactionState = EnumMember<typeof TransactionState>

class TransactionStatus extends record('TransactionStatus', {
  code: lenientText('code'),
  message: lenientText('message'),
  status: picklist(TransactionState.fallback('created')).optional(),
  /** Only the value in the first response is used. */
  maxPolls: lenient(integer.from('retry').default(0)),
  /** In milliseconds. Only the value in the first response is used. */
  pollInterval: lenient(integer.from('time').default(0)),
}) {}

/** The response to the request that starts a transaction, and to each poll. */
export class TransactionResponse extends record('TransactionResponse', {
  transaction: nested(TransactionStatus),
  /** Details of the purchased product. The schema depends on the product. */
  payload: unknown.optional(),
}) {}

export interface TransactionResult {
  readonly status: Exclude<TransactionState, 'created'>
  readonly message: string
  readonly payload?: unknown
}

/**
 * Starts a transaction and polls until its status is final:
 *
 *     const payment = useMutationOnOpen('bill', mutation => trackTransaction(mutation, { start: startPayment(bill), status: paymentStatus }))
 *
 * If the status isn't final after 80 seconds or after the last poll, the transaction is shown as pending.
 */
export async function trackTransaction(
  mutation: Mutation<TransactionResult>,
  { start, status }: Requests,
): Promise<TransactionResult> {
  mutation.setTimeout(80_000)
  mutation.setPendingData({ status: 'pending', message: '' })
  const started = await mutation.send(start)
  mutation.isAccepted = true
  const { code, maxPolls, pollInterval } = started.transaction
  let response = started
  for (let pollsLeft = Math.max(maxPolls, 1); pollsLeft > 0 && isPending(response); pollsLeft--) {
    await delay(pollInterval)
    response = await send(status(code)).catch(() => response) // the next poll may succeed
  }
  const result = resultOf(response)
  if (result.status !== 'pending') return result
  mutation.setPendingData(result)
  throw new UnconfirmedError()
}

interface Requests {
  readonly start: BackendRequest<TransactionResponse>
  readonly status: (code: string) => BackendRequest<TransactionResponse>
}

const isPending = ({ transaction: { status } }: TransactionResponse) =>
  !status || status === 'created' || status === 'pending'

function resultOf({ transaction: { status, message }, payload }: TransactionResponse): TransactionResult {
  if (!status) {
    logError('Transaction', new Error('Transaction Status can not be null'))
    return { status: 'pending', message: '' }
  }
  return { status: status === 'created' ? 'pending' : status, message, payload }
}
