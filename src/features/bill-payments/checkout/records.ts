import { lenient, lenientList, lenientText } from '../../../host-bridge/lenient'
import {
  enumeration,
  flag,
  idNumber,
  list,
  type MemberOf,
  nested,
  oneOf,
  real,
  record,
  text,
  textOrNumber,
} from '../../../records'
import { Field } from '../../../records/field'

export const CheckoutProduct = enumeration('CheckoutProduct', ['giftCards', 'billPayments', 'phoneRecharges'])
export type CheckoutProduct = MemberOf<typeof CheckoutProduct>

export class PaymentReference extends record('PaymentReference', { id: text, value: text }) {}

/** What is paid, as the host's checkout takes it. */
export class PaymentSummaryOrder extends record('PaymentSummaryOrder', {
  amount: real,
  amountWithTaxes: real.from('amount_with_taxes'),
  serviceName: text.from('service_name'),
  serviceSku: text.from('service_sku'),
  referenceTypeId: idNumber.from('reference_type_id'),
  references: list(nested(PaymentReference)),
  categoryId: idNumber.from('category_id'),
  rechargeOptionId: idNumber.from('recharge_option_id').optional(),
}) {}

export class SummaryFact extends record('SummaryFact', { label: text, value: text }) {}

/** How the product calls the money in its summary. `free` stands in place of a fee of 0. */
export class MoneyLabels extends record('MoneyLabels', { amount: text, fee: text, free: text, total: text }) {}

/** What is about to be paid. Its amounts are read from the order alone, so that the summary never shows others. */
export class PaymentSummaryArgs extends record('PaymentSummaryArgs', {
  product: oneOf(CheckoutProduct),
  /** To whom and for what, in the order of their rows. */
  facts: list(nested(SummaryFact)),
  labels: nested(MoneyLabels),
  order: nested(PaymentSummaryOrder),
}) {}

/** One package of a gift card or an operator. Its limits are the texts of an amount that the user types. */
export class TopUpPackageModel extends record('TopUpPackageModel', {
  id: idNumber,
  amount: real,
  internet: text.optional(),
  expiration: text.optional(),
  addOns: text.from('add_ons').optional(),
  minAmount: text.from('min_amount').optional(),
  maxAmount: text.from('max_amount').optional(),
  iteration: text.optional(),
}) {}

export class OpenAmountRouteArgs extends record('OpenAmountRouteArgs', {
  package: nested(TopUpPackageModel),
  /** What will be paid, still with an amount of 0. */
  summary: nested(PaymentSummaryArgs),
}) {}

/** Some hosts write whatever they send as a text: "true", "19.4". */
const maybeWritten = <T>({ kind }: Field<T>) =>
  new Field<T>({ ...kind, read: json => kind.read(typeof json === 'string' ? JSON.parse(json) : json) })

const checkoutAnswer = {
  latitude: lenient(maybeWritten(real).or(0)),
  longitude: lenient(maybeWritten(real).or(0)),
  paymentIntentId: textOrNumber.from('payment_intent_id').or(''),
  /** The bill is saved already. Where nobody can say, it is paid like any other. */
  isRecurringPayment: lenient(maybeWritten(flag).from('is_recurring_payment').or(false)),
}
/** The host's word that the user has gone through its checkout. */
export class CheckoutAnswer extends record('CheckoutAnswer', checkoutAnswer) {}

export class TransactionConfirmationRouteArgs extends record('TransactionConfirmationRouteArgs', {
  order: nested(PaymentSummaryOrder).from('paymentData'),
  product: oneOf(CheckoutProduct).from('billPaymentsFlow'),
  ...checkoutAnswer,
}) {}

/** Who is paid, and for which reference; that of a gift card is only the user's phone. */
export const payeeOf = ({ order, product }: TransactionConfirmationRouteArgs) =>
  [order.serviceName, ...(product === 'giftCards' ? [] : order.references.map(({ value }) => value))].join(' · ')

/** Starts the payment. */
export class TransactionRequest extends record('TransactionRequest', {
  taeId: idNumber.from('tae_id').optional(),
  billerId: text.from('biller_id').optional(),
  categoryId: idNumber.from('category_id').optional(),
  /** Without the fee. */
  amount: real,
  zlpServiceSku: text.from('zlp_service_sku').optional(),
  referenceTypeId: idNumber.from('reference_type_id').optional(),
  useCredit: flag.from('use_credit').or(true),
  paymentIntentId: text.from('payment_intent_id'),
  isAuto: flag.from('is_auto').or(false),
  references: list(nested(PaymentReference)).optional(),
  latitude: text,
  longitude: text,
  isRecurringPayment: flag.from('is_recurring_payment').or(false),
}) {}

export class VoucherDetailRow extends record('VoucherDetailRow', {
  label: lenientText('label'),
  value: lenientText('value'),
  order: lenient(real.or(0)),
}) {}

/** What a payment has brought: a gift card's codes, or the details of a voucher. */
export class GiftCardResult extends record('GiftCardResult', {
  giftCardCode: lenientText('gift_card_code'),
  activationCode: lenientText('activation_code'),
  needsSupport: lenient(flag.from('needs_support').or(false)),
  recurringExist: lenient(flag.from('recurring_exist').or(false)),
  terms: lenientText('terms'),
  infoDevice: lenient(lenientList(nested(VoucherDetailRow)).from('info_device').or([])),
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
