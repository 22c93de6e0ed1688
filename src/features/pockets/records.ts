import {
  enumeration,
  flag,
  idNumber,
  integer,
  list,
  type MemberOf,
  nested,
  oneOf,
  real,
  record,
  text,
} from '../../records'

export const PocketType = enumeration('PocketType', { none: '', savings: 'SAVINGS', other: 'OTHER' })
export type PocketType = MemberOf<typeof PocketType>

export class PocketAdditionalData extends record('PocketAdditionalData', {
  name: text,
  imageId: text.from('image_id'),
  /** "2027-05-31" */
  dateEnd: text.from('date_end').optional(),
}) {}

export class Pocket extends record('Pocket', {
  accountCode: text.from('account_code'),
  userCode: text.from('user_code'),
  id: text,
  /** The savings goal; 0 for none. */
  amount: real,
  status: text,
  type: oneOf(PocketType.readOr('other')),
  traceabilityId: text.from('traceability_id'),
  /** Progress towards the goal, in percent. */
  average: real.or(0),
  remainingDays: integer.from('remaining_days').optional(),
  additionalData: nested(PocketAdditionalData).from('additional_data').optional(),
  balance: real.optional(),
}) {}

export class PocketsPage extends record('PocketsPage', {
  content: list(nested(Pocket)).or([]),
  totalElements: integer.from('total_elements').or(0),
  last: flag.or(false),
}) {}

export class UserAccount extends record('UserAccount', {
  id: idNumber,
  accountCode: text.from('account_code').optional(),
  number: text.optional(),
  status: text.optional(),
  type: text.optional(),
  description: text.optional(),
}) {}

export class PocketBalances extends record('PocketBalances', {
  /** Available for top-ups. */
  availableBalance: real.from('available_balance'),
  totalBalance: real.from('total_balance'),
}) {}

/** All colors are hexadecimal. */
export class PocketMovementStyle extends record('PocketMovementStyle', {
  textColor: text.from('text_color'),
  amountColor: text.from('amount_color'),
  name: text.optional(),
  backgroundColor: text.from('background_color').optional(),
  icon: text.optional(),
  opacity: real.optional(),
  statusColor: text.from('status_color').optional(),
  dateColor: text.from('date_color').optional(),
}) {}

export class PocketMovementItem extends record('PocketMovementItem', {
  title: text,
  amount: text,
  image: text,
  date: text,
  transactionId: text.from('transaction_id'),
  id: idNumber,
  description: text.optional(),
  tagV2: nested(PocketMovementStyle).from('tag_v2').optional(),
  action: text.optional(),
  actionDetail: text.from('action_detail').optional(),
  origin: text.optional(),
}) {}

export class PocketMovementsPage extends record('PocketMovementsPage', {
  content: list(nested(PocketMovementItem)),
  page: integer,
  totalPages: integer.from('total_pages'),
  totalElements: integer.from('total_elements'),
  numberOfElements: integer.from('number_of_elements'),
  size: integer,
  last: flag.or(false),
  first: flag.or(false),
}) {}

/** A top-up freezes money in a pocket, a withdrawal unfreezes it. */
export const TransactionType = enumeration('TransactionType', ['freeze', 'unfreeze'])
export type TransactionType = MemberOf<typeof TransactionType>

/** `balance` is the largest amount that can be transferred, and `accountCode` the user's account. */
const transferFields = { pocket: nested(Pocket), balance: real, accountCode: text }
export class PocketTopUpArgs extends record('PocketTopUpArgs', transferFields) {
  readonly kind = 'freeze'
}
export class PocketWithdrawArgs extends record('PocketWithdrawArgs', transferFields) {
  readonly kind = 'unfreeze'
}
