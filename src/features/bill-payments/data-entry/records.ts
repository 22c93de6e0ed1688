import { array, boolean, number, numericId, record, string } from '../../../records'

export class PrefixSelectorArgs extends record('PrefixSelectorArgs', {
  title: string,
  prefixes: array(string),
  chosen: string.default(''),
}) {}

/** Request body for loading the balance of a bill. */
export class ServiceConsultRequest extends record('ServiceConsultRequest', {
  reference: string,
  referenceTypeId: numericId.from('reference_type_id'),
  zlpSku: string.from('zlp_sku'),
}) {}

/** Response with the balance of a bill, or with an error code and a message. */
export class ServiceConsultReply extends record('ServiceConsultReply', {
  billAmount: number.from('bill_amount').optional(),
  code: string.optional(),
  message: string.default(''),
}) {}

/** Request body for saving a bill. By default, automatic payments are off. */
export class RecurringPaymentRequest extends record('RecurringPaymentRequest', {
  alias: string,
  zlpSku: string.from('zlp_sku'),
  categoryId: numericId.from('category_id'),
  reference: string,
  referenceTypeId: numericId.from('reference_type_id'),
  taeId: numericId.from('tae_id').default(0),
  maxAmount: number.from('max_amount').default(0),
  useCredit: boolean.from('use_credit').default(true),
  isAuto: boolean.from('is_auto').default(false),
  accountPaymentId: numericId.from('account_payment_id').default(0),
}) {}

export class RecurringPaymentUpdate extends record('RecurringPaymentUpdate', {
  alias: string,
  isAuto: boolean.from('is_auto').default(false),
  maxAmount: number.from('max_amount').default(0),
  useCredit: boolean.from('use_credit').default(false),
  accountPaymentId: numericId.from('account_payment_id').default(0),
}) {}

export class RecurringPaymentCreated extends record('RecurringPaymentCreated', { status: string.default('') }) {}
