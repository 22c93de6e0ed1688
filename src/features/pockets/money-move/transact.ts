import { post, send } from '../../../host-bridge/backend-request'
import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { ApiError, RequestError } from '../../../host-bridge/request-errors'
import { url } from '../../../host-bridge/url'
import { confirmedBy } from '../../../screen-kit/confirmed-by'
import type { Page } from '../../../screen-kit/navigation/page'
import type { TransactionType } from '../records'
import { PocketMoneyRequest, PocketTransaction, type PocketTransactionArgs, PocketTransactionStatus } from './records'

/**
 * Orders a money move and waits for the word on how it ended. It fails only when the order was refused. Whatever else
 * goes wrong, the money may have moved: then it is pending, and must not be ordered again.
 */
export async function transact(args: PocketTransactionArgs, page: Page): Promise<PocketTransactionStatus> {
  const transaction = await send(pocketTransaction(new PocketMoneyRequest(args), args.kind)).catch(acceptUnlessRefused)
  const status = transaction && (await confirmation(transaction, page))
  return status ?? new PocketTransactionStatus({ state: 'PENDING', params: transaction ?? unnumbered(args) })
}

const pocketTransaction = (body: PocketMoneyRequest, kind: TransactionType) =>
  post(
    'zeltoPay',
    ({ country }) => url`banking-accounts/account-pocket/device/${country}/pocket/transaction/${kind}`,
    PocketTransaction,
    { body },
  )

/** Without a word on why it failed, the order may have been taken. */
function acceptUnlessRefused(error: unknown) {
  if (error instanceof ApiError || error instanceof RequestError) throw error
  return undefined
}

function confirmation({ transactionId }: PocketTransaction, page: Page) {
  const path = `account_basics_pocket/transaction/${transactionId}`
  const topic = new RealtimeRequest({ channelName: 'pocketTransaction', path, timeout: 30_000 })
  return confirmedBy(topic, PocketTransactionStatus, page, { skipUnreadable: true }).catch(() => undefined)
}

const unnumbered = (args: PocketTransactionArgs) =>
  new PocketTransaction({ ...args, id: 0, country: '', type: '', userCode: '', transactionId: '', createdAt: '' })
