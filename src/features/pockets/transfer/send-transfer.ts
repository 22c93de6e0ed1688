import { post, requestKey } from '../../../host-bridge/backend-request'
import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { RequestError } from '../../../host-bridge/request-errors'
import { url } from '../../../host-bridge/url'
import type { Mutation } from '../../../screen-kit/mutations/mutation'
import { hadNoEffect } from '../../../screen-kit/mutations/mutation-errors'
import { waitForConfirmation } from '../../../screen-kit/mutations/wait-for-confirmation'
import { PocketMoneyRequest, PocketTransaction, type PocketTransactionArgs, PocketTransactionStatus } from './records'

/** Submits a transfer and waits for its result. If no valid response arrives, the transfer is shown as pending. */
export async function sendTransfer(
  mutation: Mutation<PocketTransactionStatus>,
  args: PocketTransactionArgs,
): Promise<PocketTransactionStatus> {
  mutation.setPendingData(pending)
  const transaction = await mutation.send(transferRequest(args)).catch(error => {
    // If the host or the backend reports an error, the transfer isn't pending.
    if (hadNoEffect(error) || error instanceof RequestError) mutation.setPendingData(undefined)
    throw error
  })
  mutation.setPendingData(pending.with({ params: transaction }))
  mutation.setTimeout(32_000)
  const path = `account_basics_pocket/transaction/${transaction.transactionId}`
  const topic = new RealtimeRequest({ channelName: 'pocketTransaction', path, timeout: 30_000 })
  const status = await waitForConfirmation(topic, PocketTransactionStatus, mutation, {
    timeout: 5 * 60_000,
    skipInvalid: true,
    // Unknown states are shown as pending, because a final state may still follow.
    isFinal(status) {
      const isFinal = status.outcome !== 'pending'
      if (!isFinal) mutation.showPendingData(status)
      return isFinal
    },
    correlationIds: { transaction_id: transaction.transactionId, traceability_id: args.traceabilityId },
  })
  mutation.hasEffect = status.outcome !== 'rejected'
  return status
}

const transferRequest = (args: PocketTransactionArgs) =>
  post(
    'zeltoPay',
    ({ country }) => url`banking-accounts/account-pocket/device/${country}/pocket/transaction/${args.kind}`,
    PocketTransaction,
    { body: new PocketMoneyRequest(args) },
  )

/** The input for the idempotency key: the request without its key, and the balance, which a successful transfer changes. */
export const transferKeyInput = (args: PocketTransactionArgs) => ({
  request: requestKey(transferRequest(args.with({ traceabilityId: '' }))),
  balance: args.pocket.balance,
})

const pending = new PocketTransactionStatus({ state: 'PENDING' })
