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

/** The order that is sent to the host's checkout. */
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

export class SummaryDetail extends record('SummaryDetail', { label: string, value: string }) {}

/** Labels of the amounts in the payment summary. `free` is shown instead of a fee of 0. */
export class MoneyLabels extends record('MoneyLabels', { amount: string, fee: string, free: string, total: string }) {}

export class PaymentSummaryArgs extends record('PaymentSummaryArgs', {
  product: picklist(CheckoutProduct),
  details: array(nested(SummaryDetail)).from('facts'),
  labels: nested(MoneyLabels),
  order: nested(PaymentSummaryOrder),
}) {}

/** A gift card or phone top-up that the user can buy. */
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
  /** The payment summary. Its amount is 0 until the user enters one. */
  summary: nested(PaymentSummaryArgs),
}) {}

/** Returns a field that also accepts strings, because some host apps send "true" instead of true. */
const allowString = <T>({ codec }: Field<T>) =>
  new Field<T>({ ...codec, parse: json => codec.parse(typeof json === 'string' ? JSON.parse(json) : json) })

const checkoutReplyFields = {
  latitude: lenient(allowString(number).default(0)),
  longitude: lenient(allowString(number).default(0)),
  paymentIntentId: stringOrNumber.from('payment_intent_id').default(''),
  /** True if the user pays a saved bill. */
  isRecurringPayment: lenient(allowString(boolean).from('is_recurring_payment').default(false)),
}
/** The host's reply after the user has confirmed the checkout. */
export class CheckoutReply extends record('CheckoutReply', checkoutReplyFields) {}

export class TransactionConfirmationRouteArgs extends record('TransactionConfirmationRouteArgs', {
  order: nested(PaymentSummaryOrder).from('paymentData'),
  product: picklist(CheckoutProduct).from('billPaymentsFlow'),
  ...checkoutReplyFields,
}) {}

/** Returns the name of the biller and the reference numbers. For gift cards, returns only the name. */
export const formatPayee = ({ order, product }: TransactionConfirmationRouteArgs) =>
  [order.serviceName, ...(product === 'giftCards' ? [] : order.references.map(({ value }) => value))].join(' · ')

/** Request body for starting a payment. */
export class TransactionRequest extends record('TransactionRequest', {
  taeId: numericId.from('tae_id').optional(),
  billerId: string.from('biller_id').optional(),
  categoryId: numericId.from('category_id').optional(),
  /** The amount without the fee. */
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

/** The purchased codes and details. Despite the name, other products also use this class. */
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
  get details() {
    return this.infoDevice.filter(({ value }) => value !== '').sort((a, b) => a.order - b.order)
  }
}
