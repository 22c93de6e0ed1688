import type { TransactionStatus } from '../../../design-system/result/transaction-result-view'
import { apart, apartText } from '../../../host-bridge/apart'
import { idNumber, nested, oneOf, real, record, text, textOrNumber } from '../../../records'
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
  /** As it was when the user began. */
  pocket: nested(Pocket),
}) {}

/** What tells a move from others. Where the pocket has changed since, whoever moves the same again has seen that it was moved. */
export const wishFor = ({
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
  id: apart(idNumber.or(0)),
  accountCode: apartText('account_code'),
  country: apartText('country'),
  type: apartText('type'),
  userCode: apartText('user_code'),
  amount: apart(real.optional()),
  pocketId: apartText('pocket_id'),
  transactionId: textOrNumber.from('transaction_id'),
  createdAt: apartText('created_at'),
}) {}

export class PocketTransactionStatus extends record('PocketTransactionStatus', {
  state: text,
  params: apart(nested(PocketTransaction).optional()),
}) {
  get outcome(): TransactionStatus {
    return outcomes.get(this.state) ?? 'pending'
  }
}

const outcomes = new Map<string, TransactionStatus>([
  ['SUCCESS', 'approved'],
  ['FAIL', 'rejected'],
])
