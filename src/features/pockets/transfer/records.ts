import type { TransactionStatus } from '../../../design-system/result/transaction-result-view'
import { lenient, lenientText } from '../../../host-bridge/lenient'
import { idNumber, nested, oneOf, real, record, text, textOrNumber } from '../../../records'
import { Pocket, TransactionType } from '../records'

export class PocketTransactionArgs extends record('PocketTransactionArgs', {
  /** The account of the pocket. */
  accountCode: text,
  pocketId: text,
  pocketName: text,
  amount: real,
  traceabilityId: text,
  userAccountCode: text,
  kind: oneOf(TransactionType),
  /** The pocket with its balance before the transfer. */
  pocket: nested(Pocket),
}) {}

/**
 * The input of `Attempts`: as long as these values are equal, a transfer is a retry and keeps its idempotency key. They include the
 * balance, because a user who enters the same amount again after the balance has changed wants a second transfer.
 */
export const transferIdentity = ({
  pocket: { id, balance },
  kind,
  amount,
}: Pick<PocketTransactionArgs, 'pocket' | 'kind' | 'amount'>) => ({
  pocketId: id,
  balance,
  kind,
  amount,
})

export class PocketMoneyRequest extends record('PocketMoneyRequest', {
  accountCode: text.from('account_code'),
  pocketId: text.from('pocket_id'),
  amount: real,
  traceabilityId: text.from('traceability_id'),
}) {}

export class PocketTransaction extends record('PocketTransaction', {
  id: lenient(idNumber.or(0)),
  accountCode: lenientText('account_code'),
  country: lenientText('country'),
  type: lenientText('type'),
  userCode: lenientText('user_code'),
  amount: lenient(real.optional()),
  pocketId: lenientText('pocket_id'),
  transactionId: textOrNumber.from('transaction_id'),
  createdAt: lenientText('created_at'),
}) {}

export class PocketTransactionStatus extends record('PocketTransactionStatus', {
  state: text,
  params: lenient(nested(PocketTransaction).optional()),
}) {
  get outcome(): TransactionStatus {
    return outcomes.get(this.state) ?? 'pending'
  }
}

const outcomes = new Map<string, TransactionStatus>([
  ['SUCCESS', 'approved'],
  ['FAIL', 'rejected'],
])
