import { lenient, lenientList, lenientText } from '../../../host-bridge/lenient'
import {
  array,
  boolean,
  type EnumMember,
  enumeration,
  nested,
  number,
  numericId,
  picklist,
  record,
  string,
  stringOrNumber,
} from '../../../records'
import { Field } from '../../../records/field'

export const CheckoutProduct = enumeration('CheckoutProduct', ['giftCards', 'billPayments', 'phoneRecharges'])
export type CheckoutProduct = EnumMember<typeof CheckoutProduct>

export class PaymentReference extends record('PaymentReference', { id: string, value: string }) {}

/** What is paid, as the host's checkout takes it. */
export class PaymentSummaryOrder extends record('PaymentSummaryOrder', {
  amount: number,
  amountWithTaxes: number.from('amount_with_taxes'),
  serviceName: string.from('service_name'),
  serviceSku: string.from('service_sku'),
  referenceTypeId: numericId.from('reference_type_id'),
  references: array(nested(PaymentReference)),
  categoryId: numericId.from('category_id'),
  rechargeOptionId: numericId.from('recharge_option_id').optional(),
}) {}

export class SummaryFact extends record('SummaryFact', { label: string, value: string }) {}

/** How the product calls the money in its summary. `free` stands in place of a fee of 0. */
export class MoneyLabels extends record('MoneyLabels', { amount: string, fee: string, free: string, total: string }) {}

/** What is about to be paid. Its amounts are read from the order alone, so that the summary never shows others. */
export class PaymentSummaryArgs extends record('PaymentSummaryArgs', {
  product: picklist(CheckoutProduct),
  /** To whom and for what, in the order of their rows. */
  facts: array(nested(SummaryFact)),
  labels: nested(MoneyLabels),
  order: nested(PaymentSummaryOrder),
}) {}

/** One package of a gift card or an operator. Its limits are the texts of an amount that the user types. */
export class TopUpPackageModel extends record('TopUpPackageModel', {
  id: numericId,
  amount: number,
  internet: string.optional(),
  expiration: string.optional(),
  addOns: string.from('add_ons').optional(),
  minAmount: string.from('min_amount').optional(),
  maxAmount: string.from('max_amount').optional(),
  iteration: string.optional(),
}) {}

export class OpenAmountRouteArgs extends record('OpenAmountRouteArgs', {
  package: nested(TopUpPackageModel),
  /** What will be paid, still with an amount of 0. */
  summary: nested(PaymentSummaryArgs),
}) {}

/** Some hosts write whatever they send as a text: "true", "19.4". */
const maybeStringified = <T>({ codec }: Field<T>) =>
  new Field<T>({ ...codec, parse: json => codec.parse(typeof json === 'string' ? JSON.parse(json) : json) })

const checkoutReplyFields = {
  latitude: lenient(maybeStringified(number).default(0)),
  longitude: lenient(maybeStringified(number).default(0)),
  paymentIntentId: stringOrNumber.from('payment_intent_id').default(''),
  /** The bill is saved already. Where nobody can say, it is paid like any other. */
  isRecurringPayment: lenient(maybeStringified(boolean).from('is_recurring_payment').default(false)),
}
/** The host's word that the user has gone through its checkout. */
export class CheckoutReply extends record('CheckoutAnswer', checkoutReplyFields) {}

export class TransactionConfirmationRouteArgs extends record('TransactionConfirmationRouteArgs', {
  order: nested(PaymentSummaryOrder).from('paymentData'),
  product: picklist(CheckoutProduct).from('billPaymentsFlow'),
  ...checkoutReplyFields,
}) {}

/** Who is paid, and for which reference; that of a gift card is only the user's phone. */
export const payeeOf = ({ order, product }: TransactionConfirmationRouteArgs) =>
  [order.serviceName, ...(product === 'giftCards' ? [] : order.references.map(({ value }) => value))].join(' · ')

/** Starts the payment. */
export class TransactionRequest extends record('TransactionRequest', {
  taeId: numericId.from('tae_id').optional(),
  billerId: string.from('biller_id').optional(),
  categoryId: numericId.from('category_id').optional(),
  /** Without the fee. */
  amount: number,
  zlpServiceSku: string.from('zlp_service_sku').optional(),
  referenceTypeId: numericId.from('reference_type_id').optional(),
  useCredit: boolean.from('use_credit').default(true),
  paymentIntentId: string.from('payment_intent_id'),
  isAuto: boolean.from('is_auto').default(false),
  references: array(nested(PaymentReference)).optional(),
  latitude: string,
  longitude: string,
  isRecurringPayment: boolean.from('is_recurring_payment').default(false),
}) {}

export class VoucherDetailRow extends record('VoucherDetailRow', {
  label: lenientText('label'),
  value: lenientText('value'),
  order: lenient(number.default(0)),
}) {}

/** What a payment has brought: a gift card's codes, or the details of a voucher. */
export class GiftCardResult extends record('GiftCardResult', {
  giftCardCode: lenientText('gift_card_code'),
  activationCode: lenientText('activation_code'),
  needsSupport: lenient(boolean.from('needs_support').default(false)),
  recurringExist: lenient(boolean.from('recurring_exist').default(false)),
  terms: lenientText('terms'),
  infoDevice: lenient(lenientList(nested(VoucherDetailRow)).from('info_device').default([])),
}) {
  get hasCode() {
    return this.giftCardCode !== '' || this.activationCode !== ''
  }
  get isEmpty() {
    return !this.hasCode && this.details.length === 0
  }
  /** In the backend's order, which isn't that of its list. */
  get details() {
    return this.infoDevice.filter(({ value }) => value !== '').sort((a, b) => a.order - b.order)
  }
}
