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

export class BillCategoryModel extends record('BillCategoryModel', {
  id: idNumber,
  name: text,
  priority: integer,
  isAvailable: flag.from('is_available'),
  iconUrl: text.from('icon_url'),
  remoteAssetId: text.from('remote_asset_id').optional(),
}) {}

/** One kind of reference that a biller accepts. */
export class ReferenceTypeModel extends record('ReferenceTypeModel', {
  referenceTypeId: idNumber.from('reference_type_id'),
  maxReferenceLength: integer.from('max_reference_length'),
  minReferenceLength: integer.from('min_reference_length'),
  canCheckBalance: flag.from('can_check_balance').or(false),
  isRecurringEnable: flag.from('is_recurring_enable').or(false),
  supportsPartialPayments: flag.from('supports_partial_payments').or(false),
  label: text.optional(),
}) {}

export class MessageLinkModel extends record('MessageLinkModel', { message: text.optional(), url: text.optional() }) {}

/** What a biller offers besides: a gift card's amounts, an operator's packages. */
export class AdditionalServiceModel extends record('AdditionalServiceModel', {
  id: idNumber,
  name: text,
  interface: integer,
  iconUrl: text.from('icon_url').optional(),
}) {}

export class ServiceExtraDataModel extends record('ServiceExtraDataModel', {
  id: idNumber,
  zlpSku: text.from('zlp_sku').optional(),
  header: text.optional(),
  footer: text.optional(),
  terms: text.or(''),
  iconUrl: text.from('icon_url').optional(),
  bannerMessage: text.from('banner_message').optional(),
  remoteAssetId: text.from('remote_asset_id').optional(),
}) {}

/** A biller, which the screens call a service. */
export class BillServiceModel extends record('BillServiceModel', {
  zlpServiceSku: text.from('zlp_service_sku'),
  name: text,
  /** 0 is free; -1 stands for a fee that isn't known, and counts as none. */
  commission: real,
  userInterface: integer.from('user_interface'),
  title: text,
  subtitle: text,
  supportedReferences: list(nested(ReferenceTypeModel)).from('supported_references'),
  iconUrl: text.from('icon_url').or(''),
  priority: integer.or(0),
  tooltips: list(nested(MessageLinkModel)).optional(),
  amounts: list(real).optional(),
  categoryId: idNumber.from('category_id').or(0),
  categoryName: text.from('category_name').or(''),
  isAvailable: flag.from('is_available').or(true),
  /** The prefixes of which one belongs before the reference. */
  referenceAddons: list(text).from('reference_addons').optional(),
  additionalServices: list(nested(AdditionalServiceModel)).from('additional_services').optional(),
  categories: list(nested(BillCategoryModel)).optional(),
  extraData: nested(ServiceExtraDataModel).from('extra_data').optional(),
}) {
  get fee() {
    return Math.max(0, this.commission)
  }
}

/** A bill that the user has saved; the backend calls it a recurring payment. */
export class SavedBillModel extends record('SavedBillModel', {
  id: idNumber,
  billId: text.from('bill_id'),
  userId: text.from('user_id'),
  zlpSku: text.from('zlp_sku'),
  alias: text,
  isAuto: flag.from('is_auto'),
  maxAmount: real.from('max_amount'),
  dueDate: text.from('due_date'),
  dueAmount: real.from('due_amount'),
  accountPaymentId: idNumber.from('account_payment_id'),
  status: text,
  reference: text,
  categoryId: idNumber.from('category_id'),
  taeId: idNumber.from('tae_id'),
  createdAt: text.from('created_at'),
  referenceTypeId: idNumber.from('reference_type_id'),
  service: nested(BillServiceModel),
  billPaymentUse: flag.from('bill_payment_use'),
}) {}

/** What every page of a list has, beside the list itself. */
export const pageFields = {
  totalCount: integer.from('total_count'),
  totalPages: integer.from('total_pages'),
  pageSize: integer.from('page_size'),
  pageNumber: integer.from('page_number'),
}

export class RecurringPaymentsPage extends record('RecurringPaymentsPage', {
  ...pageFields,
  payments: list(nested(SavedBillModel)),
}) {}

export class PaymentRecordReference extends record('PaymentRecordReference', { id: text, value: text, type: text }) {}

/** A payment that was made before, or one that begins with its biller alone. */
export class BillPaymentRecordModel extends record('BillPaymentRecordModel', {
  service: nested(BillServiceModel),
  amount: real.or(0),
  approvalNumber: text.from('approval_number').optional(),
  references: list(nested(PaymentRecordReference)).optional(),
  categoryId: real.from('category_id').or(0),
  referenceTypeId: real.from('reference_type_id').or(0),
  categoryName: text.from('category_name').optional(),
}) {}

/** How a biller wants to be paid, in the order of the numbers in `userInterface`, which begin with 1. */
const interfaceKinds = [
  'billManualReference',
  'billManualScanReference',
  'rechargeFixedAmount',
  'rechargeFixedAmountDescription',
  'rechargeOpenAmount',
  'rechargePickerOptions',
  'billPickerAdditionalServices',
  'billReferenceWithPrefix',
  'billReferenceFixedAmount',
  'billReferenceWithList',
  'flightReferenceVivaAerobus',
  'giftCardFixedAmount',
  'giftCardOpenAmount',
  'giftCardGooglePlay',
] as const
export type ServiceInterfaceKind = (typeof interfaceKinds)[number]

export function serviceInterfaceKindFromId(id: number): ServiceInterfaceKind {
  const kind = interfaceKinds[id - 1]
  if (!kind) throw new Error(`The id: ${id} is not supported. Please check`)
  return kind
}

/** Whether a biller, or an option of one, is of a kind. A number that nobody knows is of none. */
export const isOfKind = (id: number, kind: ServiceInterfaceKind) => interfaceKinds[id - 1] === kind

/** The first kind of reference of which a text has the length. */
export const matchReferenceType = (biller: BillServiceModel, { length }: string) =>
  biller.supportedReferences.find(type => type.minReferenceLength <= length && length <= type.maxReferenceLength)

export const BillPurchaseKind = enumeration('BillPurchaseKind', [
  'purchaseNewBill',
  'purchaseNewBillToSave',
  'purchaseSavedBill',
  'payAgainBill',
  'editSavedBill',
])
export type BillPurchaseKind = MemberOf<typeof BillPurchaseKind>

/** What the data entry is opened with. A new bill has only its biller and its kind. */
export class BillDataRouteArgs extends record('BillDataRouteArgs', {
  biller: nested(BillServiceModel),
  kind: oneOf(BillPurchaseKind),
  /** What is due on a saved bill. */
  amount: real.or(0),
  /** Without its prefix. */
  savedReference: text.or(''),
  referenceTypeId: idNumber.or(0),
  prefix: text.or(''),
  alias: text.or(''),
  /** The saved bill's `billId`. */
  recurringPaymentId: text.or(''),
}) {}

/** A saved bill that is to be paid or edited. */
export const billDataArgs = (bill: SavedBillModel, kind: 'purchaseSavedBill' | 'editSavedBill') =>
  new BillDataRouteArgs({
    biller: bill.service,
    kind,
    amount: bill.dueAmount,
    savedReference: bill.reference,
    referenceTypeId: bill.referenceTypeId,
    alias: bill.alias,
    recurringPaymentId: bill.billId,
  })
