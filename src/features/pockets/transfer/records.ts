import type { TransactionStatus } from '../../../design-system/result/transaction-result-view'
import { lenient, lenientText } from '../../../host-bridge/lenient'
import { nested, number, numericId, picklist, record, string, stringOrNumber } from '../../../records'
import { Pocket, TransactionType } from '../records'

export class PocketTransactionArgs extends record('PocketTransactionArgs', {
  /** The account of the pocket. */
  accountCode: string,
  pocketId: string,
  pocketName: string,
  amount: number,
  traceabilityId: string,
  userAccountCode: string,
  kind: picklist(TransactionType),
  /** The pocket with its balance before the transfer. */
  pocket: nested(Pocket),
}) {}

export class PocketMoneyRequest extends record('PocketMoneyRequest', {
  accountCode: string.from('account_code'),
  pocketId: string.from('pocket_id'),
  amount: number,
  traceabilityId: string.from('traceability_id'),
}) {}

export class PocketTransaction extends record('PocketTransaction', {
  id: lenient(numericId.default(0)),
  accountCode: lenientText('account_code'),
  country: lenientText('country'),
  type: lenientText('type'),
  userCode: lenientText('user_code'),
  amount: lenient(number.optional()),
  pocketId: lenientText('pocket_id'),
  transactionId: stringOrNumber.from('transaction_id'),
  createdAt: lenientText('created_at'),
}) {}

export class PocketTransactionStatus extends record('PocketTransactionStatus', {
  state: string,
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
