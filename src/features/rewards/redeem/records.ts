import { lenient } from '../../../host-bridge/lenient'
import {
  boolean,
  type EnumMember,
  enumeration,
  nested,
  number,
  picklist,
  record,
  string,
  stringOrNumber,
} from '../../../records'

/** The least that can be redeemed, and what is said about less. */
export class RedeemValidation extends record('RedeemValidation', {
  enabled: boolean,
  amount: number,
  message: string,
}) {}

/** Where cashback can go, outside Mexico. */
export class CashbackRedeemOption extends record('CashbackRedeemOption', {
  name: string,
  /** "OFF" isn't shown, "DISABLED" can't be chosen. */
  state: string,
  /** The name of an icon, or the address of a picture. */
  icon: string,
  /** "REDEEM_WALLET" */
  reference: string,
}) {}

/** What the host hands from the home to the amount, outside Mexico. */
export class RedeemBalanceValidation extends record('RedeemBalanceValidation', {
  reference: string,
  redeemOptionName: string.from('redeem_option_name'),
  balance: number,
  validation: nested(RedeemValidation),
  pendingBalance: number.from('pending_balance').default(0),
}) {}

/** Whether cashback can go to the user's account, and how to get one that takes it. */
export class RewardsNewAccountCard extends record('RewardsNewAccountCard', {
  /** True when all is well. */
  hasNewAccount: boolean.from('has_new_account'),
  title: string,
  description: string,
  actionLabel: string.from('action_label'),
  deeplink: string.default(''),
}) {}

/** What cashback can be used for in Mexico. */
export const RedeemProductType = enumeration('RedeemProductType', {
  creditCard: 'REDEEM_CC',
  giftCard: 'REDEEM_GC',
  billPayment: 'REDEEM_BP',
  phoneTopUp: 'REDEEM_PTU',
  credits: 'REDEEM_RC',
})
export type RedeemProductType = EnumMember<typeof RedeemProductType>

/** Where cashback can go in Mexico. */
export class RedeemOptionMx extends record('RedeemOptionMx', {
  title: string,
  imageUrl: string.from('image_url'),
  deeplink: string,
  /** "REDEEM_CC" */
  event: string,
  minimumAmount: number.from('minimum_amount').default(0),
}) {
  /** Whatever isn't known goes the way of credits. */
  get type(): RedeemProductType {
    return RedeemProductType.find(this.event) ?? 'credits'
  }
}

/** What the Mexican home hands to a redeem's pages. */
export class RewardsBalanceMx extends record('RewardsBalanceMx', {
  redeemOption: nested(RedeemOptionMx).from('redeem_option'),
  balance: number,
  pendingBalance: number.from('pending_balance').default(0),
}) {}

/** What the user has agreed to redeem, as the host hands it from the amount to the redeem itself. */
export interface RedeemInput {
  /** "REDEEM_RC" */
  readonly event: string
  /** Where it goes, in words. */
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

/** The realtime topic that will tell how the redeem has ended. */
export class RewardsRedeemResponse extends record('RewardsRedeemResponse', {
  firebaseKey: string.from('firebase_key'),
}) {}

const RedeemState = enumeration('RedeemState', { pending: 'PENDING', approved: 'APPROVED', rejected: 'REJECTED' })

/** A word that doesn't say which redeem it is about decides nothing. */
class RedeemRealtimeParams extends record('RedeemRealtimeParams', {
  amount: stringOrNumber,
  event: string,
  newBalance: lenient(number.from('new_balance').optional()),
}) {}

export class RedeemRealtimeMessage extends record('RedeemRealtimeMessage', {
  state: picklist(RedeemState.fallback('pending')),
  params: nested(RedeemRealtimeParams).optional(),
}) {}

/** What the card's owner still has to pay. */
export class CardPaymentInfoMx extends record('CardPaymentInfoMx', {
  fullPayment: number.from('full_payment'),
  minPayment: number.from('min_payment'),
}) {}

/** Whether the user is a member of an airline's programme. */
export class LoyaltyUser extends record('LoyaltyUser', {
  validUser: boolean.from('valid_user'),
  loyaltyId: string.from('loyalty_id').default(''),
}) {}

export class MilesConversion extends record('MilesConversion', { miles: number }) {}
