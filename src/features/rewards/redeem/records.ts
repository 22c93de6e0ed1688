import { lenient } from '../../../host-bridge/lenient'
import {
  boolean,
  decoration,
  type EnumMember,
  enumeration,
  nested,
  number,
  picklist,
  record,
  string,
  stringOrNumber,
} from '../../../records'

/** The minimum amount that the user can redeem, with the error message for smaller amounts. */
export class RedeemValidation extends record('RedeemValidation', {
  enabled: boolean,
  amount: number,
  message: string,
}) {}

/** A way to redeem cashback, in all countries except Mexico. */
export class CashbackRedeemOption extends record('CashbackRedeemOption', {
  name: string,
  /** "OFF" hides the option, and "DISABLED" prevents its selection. */
  state: string,
  /** Name of an icon, or URL of an image. */
  icon: decoration,
  /** Code of the destination, such as "REDEEM_WALLET". */
  reference: string,
}) {}

/** Arguments of the page where the user enters the amount, in all countries except Mexico. */
export class RedeemBalanceValidation extends record('RedeemBalanceValidation', {
  reference: string,
  redeemOptionName: string.from('redeem_option_name'),
  balance: number,
  validation: nested(RedeemValidation),
  pendingBalance: number.from('pending_balance').default(0),
}) {}

/** Invites the user to open the account that cashback can be transferred to. */
export class RewardsNewAccountCard extends record('RewardsNewAccountCard', {
  /** True if the user already has this account. */
  hasNewAccount: boolean.from('has_new_account'),
  title: string,
  description: string,
  actionLabel: string.from('action_label'),
  deeplink: string.default(''),
}) {}

export const RedeemProductType = enumeration('RedeemProductType', {
  creditCard: 'REDEEM_CC',
  giftCard: 'REDEEM_GC',
  billPayment: 'REDEEM_BP',
  phoneTopUp: 'REDEEM_PTU',
  credits: 'REDEEM_RC',
})
export type RedeemProductType = EnumMember<typeof RedeemProductType>

/** A way to redeem cashback, in Mexico. */
export class RedeemOptionMx extends record('RedeemOptionMx', {
  title: string,
  imageUrl: decoration.from('image_url'),
  deeplink: string,
  /** Code of the option, such as "REDEEM_CC". */
  event: string,
  minimumAmount: number.from('minimum_amount').default(0),
}) {
  get type(): RedeemProductType {
    return RedeemProductType.find(this.event) ?? 'credits'
  }
}

/** The selected redeem option and the available cashback, in Mexico. */
export class RewardsBalanceMx extends record('RewardsBalanceMx', {
  redeemOption: nested(RedeemOptionMx).from('redeem_option'),
  balance: number,
  pendingBalance: number.from('pending_balance').default(0),
}) {}

/** A redemption that the user has confirmed. */
export interface RedeemInput {
  /** Code of the redeem option, such as "REDEEM_RC". */
  readonly event: string
  /** Name of the redeem option, shown to the user. */
  readonly destination: string
  readonly amount: number
}

export class RewardsRedeemEvent
  extends record('RewardsRedeemEvent', { event: string, eventName: string.from('event_name'), amount: number })
  implements RedeemInput
{
  get destination() {
    return this.eventName
  }
}

export class RedeemRequestMx
  extends record('RedeemRequestMx', { redeemOption: nested(RedeemOptionMx).from('redeem_option'), amount: number })
  implements RedeemInput
{
  get event() {
    return this.redeemOption.event
  }
  get destination() {
    return this.redeemOption.title
  }
}

export class RewardsRedeemRequest extends record('RewardsRedeemRequest', { event: string, amount: number }) {}

export class RewardsRedeemResponse extends record('RewardsRedeemResponse', {
  /** Topic on which the backend publishes the final status. */
  firebaseKey: string.from('firebase_key'),
}) {}

const RedeemState = enumeration('RedeemState', { pending: 'PENDING', approved: 'APPROVED', rejected: 'REJECTED' })

/** `event` and `amount` identify the redemption. */
class RedeemRealtimeParams extends record('RedeemRealtimeParams', {
  amount: stringOrNumber,
  event: string,
  newBalance: lenient(number.from('new_balance').optional()),
}) {}

export class RedeemRealtimeMessage extends record('RedeemRealtimeMessage', {
  state: picklist(RedeemState.fallback('pending')),
  params: nested(RedeemRealtimeParams).optional(),
}) {}

/** Unpaid amounts of the user's credit card. */
export class CardPaymentInfoMx extends record('CardPaymentInfoMx', {
  fullPayment: number.from('full_payment'),
  minPayment: number.from('min_payment'),
}) {}

/** The user's membership in an airline's loyalty program. */
export class LoyaltyUser extends record('LoyaltyUser', {
  validUser: boolean.from('valid_user'),
  loyaltyId: string.from('loyalty_id').default(''),
}) {}

export class MilesConversion extends record('MilesConversion', { miles: number }) {}
