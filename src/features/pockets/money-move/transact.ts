import { post, send } from '../../../host-bridge/backend-request'
import { within } from '../../../host-bridge/call-host'
import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { ApiError, RequestError } from '../../../host-bridge/request-errors'
import { url } from '../../../host-bridge/url'
import { confirmedBy } from '../../../screen-kit/confirmed-by'
import type { Page } from '../../../screen-kit/navigation/page'
import type { TransactionType } from '../records'
import { PocketMoneyRequest, PocketTransaction, type PocketTransactionArgs, PocketTransactionStatus } from './records'

/**
 * Orders a money move and waits for the word on how it ended. It fails only when the host or the backend says that it did. Whatever
 * else goes wrong, the money may have moved: then it is pending, and `amend` takes the word when it comes later.
 */
export async function transact(
  args: PocketTransactionArgs,
  page: Page,
  amend: (status: PocketTransactionStatus) => void,
): Promise<PocketTransactionStatus> {
  const transaction = await send(pocketTransaction(new PocketMoneyRequest(args), args.kind)).catch(acceptUnlessFailed)
  const word = transaction && confirmation(transaction, args, page)
  const status = word && (await within(32_000, word).catch(() => undefined))
  if (status) return status
  word?.then(late => late && amend(late))
  return new PocketTransactionStatus({ state: 'PENDING', params: transaction })
}

const pocketTransaction = (body: PocketMoneyRequest, kind: TransactionType) =>
  post(
    'zeltoPay',
    ({ country }) => url`banking-accounts/account-pocket/device/${country}/pocket/transaction/${kind}`,
    PocketTransaction,
    { body },
  )

/** Without a word on why it failed, the order may have been taken. */
function acceptUnlessFailed(error: unknown) {
  if (error instanceof ApiError || error instanceof RequestError) throw error
  return undefined
}

function confirmation({ transactionId }: PocketTransaction, { traceabilityId }: PocketTransactionArgs, page: Page) {
  const path = `account_basics_pocket/transaction/${transactionId}`
  const topic = new RealtimeRequest({ channelName: 'pocketTransaction', path, timeout: 30_000 })
  const marks = { transaction_id: transactionId, traceability_id: traceabilityId }
  const options = { skipUnreadable: true, marks, patience: 5 * 60_000 }
  return confirmedBy(topic, PocketTransactionStatus, page, options).catch(() => undefined)
}
