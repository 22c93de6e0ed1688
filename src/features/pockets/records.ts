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
  /** What the user wants to save; 0 for a pocket without a goal. */
  amount: real,
  status: text,
  type: oneOf(PocketType.readOr('other')),
  traceabilityId: text.from('traceability_id'),
  /** How much of the goal is reached, from 0 to 100. */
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
  /** What can be moved into a pocket. */
  availableBalance: real.from('available_balance'),
  totalBalance: real.from('total_balance'),
}) {}

/** How a movement is drawn; colours are hexadecimal texts. */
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

/** Money is frozen in a pocket when it is topped up, and unfrozen when it is withdrawn. */
export const TransactionType = enumeration('TransactionType', ['freeze', 'unfreeze'])
export type TransactionType = MemberOf<typeof TransactionType>

/** What the amount screens are opened with: the most that can be moved, and the user's account. */
const moveFields = { pocket: nested(Pocket), balance: real, accountCode: text }
export class PocketTopUpArgs extends record('PocketTopUpArgs', moveFields) {
  readonly kind = 'freeze'
}
export class PocketWithdrawArgs extends record('PocketWithdrawArgs', moveFields) {
  readonly kind = 'unfreeze'
}
