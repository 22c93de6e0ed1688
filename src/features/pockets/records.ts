import {
  array,
  boolean,
  decoration,
  type EnumMember,
  enumeration,
  integer,
  nested,
  number,
  numericId,
  picklist,
  record,
  string,
} from '../../records'
import { defaultImage } from './pocket-images'

export const PocketType = enumeration('PocketType', { none: '', savings: 'SAVINGS', other: 'OTHER' })
export type PocketType = EnumMember<typeof PocketType>

export class PocketAdditionalData extends record('PocketAdditionalData', {
  name: string,
  imageId: string.from('image_id').default(defaultImage),
  /** The deadline of the savings goal, such as "2027-05-31". */
  dateEnd: string.from('date_end').optional(),
}) {}

export class Pocket extends record('Pocket', {
  accountCode: string.from('account_code'),
  userCode: string.from('user_code'),
  id: string,
  /** The savings goal. 0 if there is none. */
  amount: number,
  status: string,
  type: picklist(PocketType.fallback('other')),
  traceabilityId: string.from('traceability_id'),
  /** Progress towards the goal, in percent. */
  average: number.default(0),
  remainingDays: integer.from('remaining_days').optional(),
  additionalData: nested(PocketAdditionalData).from('additional_data').optional(),
  balance: number.optional(),
}) {}

export class PocketsPage extends record('PocketsPage', {
  content: array(nested(Pocket)).default([]),
  totalElements: integer.from('total_elements').default(0),
  last: boolean.default(false),
}) {}

export class UserAccount extends record('UserAccount', {
  id: numericId,
  accountCode: string.from('account_code').optional(),
  number: string.optional(),
  status: string.optional(),
  type: string.optional(),
  description: string.optional(),
}) {}

export class PocketBalances extends record('PocketBalances', {
  /** The amount that the user can move into a pocket. */
  availableBalance: number.from('available_balance'),
  totalBalance: number.from('total_balance'),
}) {}

/** All colors are hexadecimal. */
export class PocketMovementStyle extends record('PocketMovementStyle', {
  textColor: decoration.from('text_color'),
  amountColor: decoration.from('amount_color'),
  name: string.optional(),
  backgroundColor: string.from('background_color').optional(),
  icon: string.optional(),
  opacity: number.optional(),
  statusColor: string.from('status_color').optional(),
  dateColor: string.from('date_color').optional(),
}) {}

export class PocketMovementItem extends record('PocketMovementItem', {
  title: string,
  amount: string,
  image: decoration,
  date: string,
  transactionId: string.from('transaction_id'),
  id: numericId,
  description: string.optional(),
  tagV2: nested(PocketMovementStyle).from('tag_v2').optional(),
  action: string.optional(),
  actionDetail: string.from('action_detail').optional(),
  origin: string.optional(),
}) {}

export class PocketMovementsPage extends record('PocketMovementsPage', {
  content: array(nested(PocketMovementItem)),
  page: integer,
  totalPages: integer.from('total_pages'),
  totalElements: integer.from('total_elements'),
  numberOfElements: integer.from('number_of_elements'),
  size: integer,
  last: boolean.default(false),
  first: boolean.default(false),
}) {}

/** `freeze` moves money into a pocket, and `unfreeze` moves it back to the user's account. */
export const TransactionType = enumeration('TransactionType', ['freeze', 'unfreeze'])
export type TransactionType = EnumMember<typeof TransactionType>

/** `balance` is the maximum amount of a transfer, and `accountCode` is the user's account. */
const transferFields = { pocket: nested(Pocket), balance: number, accountCode: string }
export class PocketTopUpArgs extends record('PocketTopUpArgs', transferFields) {
  readonly kind = 'freeze'
}
export class PocketWithdrawArgs extends record('PocketWithdrawArgs', transferFields) {
  readonly kind = 'unfreeze'
}
