import { lenient } from '../../../host-bridge/lenient'
import { enumeration, flag, type MemberOf, nested, oneOf, real, record, text, textOrNumber } from '../../../records'

/** The least that can be redeemed, and what is said about less. */
export class RedeemValidation extends record('RedeemValidation', { enabled: flag, amount: real, message: text }) {}

/** Where cashback can go, outside Mexico. */
export class CashbackRedeemOption extends record('CashbackRedeemOption', {
  name: text,
  /** "OFF" isn't shown, "DISABLED" can't be chosen. */
  state: text,
  /** The name of an icon, or the address of a picture. */
  icon: text,
  /** "REDEEM_WALLET" */
  reference: text,
}) {}

/** What the host hands from the home to the amount, outside Mexico. */
export class RedeemBalanceValidation extends record('RedeemBalanceValidation', {
  reference: text,
  redeemOptionName: text.from('redeem_option_name'),
  balance: real,
  validation: nested(RedeemValidation),
  pendingBalance: real.from('pending_balance').or(0),
}) {}

/** Whether cashback can go to the user's account, and how to get one that takes it. */
export class RewardsNewAccountCard extends record('RewardsNewAccountCard', {
  /** True when all is well. */
  hasNewAccount: flag.from('has_new_account'),
  title: text,
  description: text,
  actionLabel: text.from('action_label'),
  deeplink: text.or(''),
}) {}

/** What cashback can be used for in Mexico. */
export const RedeemProductType = enumeration('RedeemProductType', {
  creditCard: 'REDEEM_CC',
  giftCard: 'REDEEM_GC',
  billPayment: 'REDEEM_BP',
  phoneTopUp: 'REDEEM_PTU',
  credits: 'REDEEM_RC',
})
export type RedeemProductType = MemberOf<typeof RedeemProductType>

/** Where cashback can go in Mexico. */
export class RedeemOptionMx extends record('RedeemOptionMx', {
  title: text,
  imageUrl: text.from('image_url'),
  deeplink: text,
  /** "REDEEM_CC" */
  event: text,
  minimumAmount: real.from('minimum_amount').or(0),
}) {
  /** Whatever isn't known goes the way of credits. */
  get type(): RedeemProductType {
    return RedeemProductType.find(this.event) ?? 'credits'
  }
}

/** What the Mexican home hands to a redeem's pages. */
export class RewardsBalanceMx extends record('RewardsBalanceMx', {
  redeemOption: nested(RedeemOptionMx).from('redeem_option'),
  balance: real,
  pendingBalance: real.from('pending_balance').or(0),
}) {}

/** What the user has agreed to redeem, as the host hands it from the amount to the redeem itself. */
export interface Redeem {
  /** "REDEEM_RC" */
  readonly event: string
  /** Where it goes, in words. */
  readonly destination: string
  readonly amount: number
}

export class RewardsRedeemEvent
  extends record('RewardsRedeemEvent', { event: text, eventName: text.from('event_name'), amount: real })
  implements Redeem
{
  get destination() {
    return this.eventName
  }
}

export class RedeemRequestMx
  extends record('RedeemRequestMx', { redeemOption: nested(RedeemOptionMx).from('redeem_option'), amount: real })
  implements Redeem
{
  get event() {
    return this.redeemOption.event
  }
  get destination() {
    return this.redeemOption.title
  }
}

export class RewardsRedeemRequest extends record('RewardsRedeemRequest', { event: text, amount: real }) {}

/** The realtime topic that will tell how the redeem has ended. */
export class RewardsRedeemResponse extends record('RewardsRedeemResponse', {
  firebaseKey: text.from('firebase_key'),
}) {}

const RedeemState = enumeration('RedeemState', { pending: 'PENDING', approved: 'APPROVED', rejected: 'REJECTED' })

/** A word that doesn't say which redeem it is about decides nothing. */
class RedeemRealtimeParams extends record('RedeemRealtimeParams', {
  amount: textOrNumber,
  event: text,
  newBalance: lenient(real.from('new_balance').optional()),
}) {}

export class RedeemRealtimeMessage extends record('RedeemRealtimeMessage', {
  state: oneOf(RedeemState.readOr('pending')),
  params: nested(RedeemRealtimeParams).optional(),
}) {}

/** What the card's owner still has to pay. */
export class CardPaymentInfoMx extends record('CardPaymentInfoMx', {
  fullPayment: real.from('full_payment'),
  minPayment: real.from('min_payment'),
}) {}

/** Whether the user is a member of an airline's programme. */
export class LoyaltyUser extends record('LoyaltyUser', {
  validUser: flag.from('valid_user'),
  loyaltyId: text.from('loyalty_id').or(''),
}) {}

export class MilesConversion extends record('MilesConversion', { miles: real }) {}
