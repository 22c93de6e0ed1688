import { flag, idNumber, list, real, record, text } from '../../../records'

export class PrefixSelectorArgs extends record('PrefixSelectorArgs', {
  title: text,
  prefixes: list(text),
  /** Empty while none is chosen. */
  chosen: text.or(''),
}) {}

/** Asks a biller what is due. */
export class ServiceConsultRequest extends record('ServiceConsultRequest', {
  reference: text,
  referenceTypeId: idNumber.from('reference_type_id'),
  zlpSku: text.from('zlp_sku'),
}) {}

/** Either an amount, or a code and why there is none. */
export class ServiceConsultReply extends record('ServiceConsultReply', {
  billAmount: real.from('bill_amount').optional(),
  code: text.optional(),
  message: text.or(''),
}) {}

/** A bill to save. It is never paid by itself: the backend wants that described all the same. */
export class RecurringPaymentRequest extends record('RecurringPaymentRequest', {
  alias: text,
  zlpSku: text.from('zlp_sku'),
  categoryId: idNumber.from('category_id'),
  reference: text,
  referenceTypeId: idNumber.from('reference_type_id'),
  taeId: idNumber.from('tae_id').or(0),
  maxAmount: real.from('max_amount').or(0),
  useCredit: flag.from('use_credit').or(true),
  isAuto: flag.from('is_auto').or(false),
  accountPaymentId: idNumber.from('account_payment_id').or(0),
}) {}

export class RecurringPaymentUpdate extends record('RecurringPaymentUpdate', {
  alias: text,
  isAuto: flag.from('is_auto').or(false),
  maxAmount: real.from('max_amount').or(0),
  useCredit: flag.from('use_credit').or(false),
  accountPaymentId: idNumber.from('account_payment_id').or(0),
}) {}

export class RecurringPaymentCreated extends record('RecurringPaymentCreated', { status: text.or('') }) {}
