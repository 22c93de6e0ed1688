import type { TransactionStatus } from '../../../design-system/result/transaction-result-view'
import { integer, nested, oneOf, real, record, text } from '../../../records'
import { Pocket, TransactionType } from '../records'

/** A move that only waits for its confirmation. */
export class PocketTransactionArgs extends record('PocketTransactionArgs', {
  /** The pocket's own. */
  accountCode: text,
  pocketId: text,
  pocketName: text,
  amount: real,
  traceabilityId: text,
  userAccountCode: text,
  kind: oneOf(TransactionType),
  pocket: nested(Pocket),
}) {}

export class PocketMoneyRequest extends record('PocketMoneyRequest', {
  accountCode: text.from('account_code'),
  pocketId: text.from('pocket_id'),
  amount: real,
  traceabilityId: text.from('traceability_id'),
}) {}

export class PocketTransaction extends record('PocketTransaction', {
  id: integer,
  accountCode: text.from('account_code'),
  country: text,
  type: text,
  userCode: text.from('user_code'),
  amount: real,
  pocketId: text.from('pocket_id'),
  transactionId: text.from('transaction_id'),
  createdAt: text.from('created_at'),
}) {}

export class PocketTransactionStatus extends record('PocketTransactionStatus', {
  state: text,
  params: nested(PocketTransaction).optional(),
}) {
  get outcome(): TransactionStatus {
    return outcomes.get(this.state) ?? 'pending'
  }
}

const outcomes = new Map<string, TransactionStatus>([
  ['SUCCESS', 'approved'],
  ['FAIL', 'rejected'],
])
