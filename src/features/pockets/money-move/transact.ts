import { post } from '../../../host-bridge/backend-request'
import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { RequestError } from '../../../host-bridge/request-errors'
import { url } from '../../../host-bridge/url'
import { confirmedBy } from '../../../screen-kit/orders/confirmed-by'
import type { Order } from '../../../screen-kit/orders/order'
import { isRefusal } from '../../../screen-kit/orders/permission'
import type { TransactionType } from '../records'
import { PocketMoneyRequest, PocketTransaction, type PocketTransactionArgs, PocketTransactionStatus } from './records'

/**
 * Orders a money move and waits for the word on how it ended. It fails only when the host or the backend says that it did. Whatever
 * else goes wrong, the money may have moved: then it is pending, until the word comes.
 */
export async function transact(
  order: Order<PocketTransactionStatus>,
  args: PocketTransactionArgs,
): Promise<PocketTransactionStatus> {
  order.meanwhile(pending)
  const request = pocketTransaction(new PocketMoneyRequest(args), args.kind)
  const transaction = await order.send(request).catch(error => {
    if (isRefusal(error) || error instanceof RequestError) order.meanwhile(undefined)
    throw error
  })
  order.meanwhile(pending.with({ params: transaction }), 32_000)
  const path = `account_basics_pocket/transaction/${transaction.transactionId}`
  const topic = new RealtimeRequest({ channelName: 'pocketTransaction', path, timeout: 30_000 })
  const status = await confirmedBy(topic, PocketTransactionStatus, order, {
    patience: 5 * 60_000,
    skipUnreadable: true,
    // Any other word reads as pending, and the end may still come.
    isEnd(status) {
      const isEnd = status.outcome !== 'pending'
      if (!isEnd) order.meanwhile(status, 0)
      return isEnd
    },
    marks: { transaction_id: transaction.transactionId, traceability_id: args.traceabilityId },
  })
  order.hasEffect = status.outcome !== 'rejected'
  return status
}

const pocketTransaction = (body: PocketMoneyRequest, kind: TransactionType) =>
  post(
    'zeltoPay',
    ({ country }) => url`banking-accounts/account-pocket/device/${country}/pocket/transaction/${kind}`,
    PocketTransaction,
    { body },
  )

const pending = new PocketTransactionStatus({ state: 'PENDING' })
