import {
  array,
  boolean,
  decoration,
  type EnumMember,
  enumeration,
  integer,
  type NumericId,
  nested,
  number,
  numericId,
  picklist,
  record,
  string,
} from '../../records'

export class BillCategoryModel extends record('BillCategoryModel', {
  id: numericId,
  name: string,
  priority: integer,
  isAvailable: boolean.from('is_available'),
  iconUrl: decoration.from('icon_url'),
  remoteAssetId: string.from('remote_asset_id').optional(),
}) {}

/** The format of a reference number, which identifies a bill or a customer. */
export class ReferenceTypeModel extends record('ReferenceTypeModel', {
  referenceTypeId: numericId.from('reference_type_id'),
  maxReferenceLength: integer.from('max_reference_length'),
  minReferenceLength: integer.from('min_reference_length'),
  canCheckBalance: boolean.from('can_check_balance').default(false),
  isRecurringEnable: boolean.from('is_recurring_enable').default(false),
  supportsPartialPayments: boolean.from('supports_partial_payments').default(false),
  label: string.optional(),
}) {}

export class MessageLinkModel extends record('MessageLinkModel', {
  message: string.optional(),
  url: string.optional(),
}) {}

/** A product of a biller, for example a gift card. */
export class AdditionalServiceModel extends record('AdditionalServiceModel', {
  id: numericId,
  name: string,
  interface: integer,
  iconUrl: string.from('icon_url').optional(),
}) {}

export class ServiceExtraDataModel extends record('ServiceExtraDataModel', {
  id: numericId,
  zlpSku: string.from('zlp_sku').optional(),
  header: string.optional(),
  footer: string.optional(),
  terms: string.default(''),
  iconUrl: string.from('icon_url').optional(),
  bannerMessage: string.from('banner_message').optional(),
  remoteAssetId: string.from('remote_asset_id').optional(),
}) {}

/** A company that the user can pay. The backend calls it a service. */
export class BillServiceModel extends record('BillServiceModel', {
  zlpServiceSku: string.from('zlp_service_sku'),
  name: string,
  /** The biller's fee, or -1 if the fee is unknown. */
  commission: number,
  userInterface: integer.from('user_interface'),
  title: string,
  subtitle: string,
  supportedReferences: array(nested(ReferenceTypeModel)).from('supported_references'),
  iconUrl: decoration.from('icon_url'),
  priority: integer.default(0),
  tooltips: array(nested(MessageLinkModel)).optional(),
  amounts: array(number).optional(),
  categoryId: numericId.from('category_id').default(0),
  categoryName: string.from('category_name').default(''),
  isAvailable: boolean.from('is_available').default(true),
  /** Prefixes for the reference number. The user selects one. */
  referenceAddons: array(string).from('reference_addons').optional(),
  additionalServices: array(nested(AdditionalServiceModel)).from('additional_services').optional(),
  categories: array(nested(BillCategoryModel)).optional(),
  extraData: nested(ServiceExtraDataModel).from('extra_data').optional(),
}) {
  get fee() {
    return Math.max(0, this.commission)
  }
}

/** A saved bill, see the glossary in ARCHITECTURE.md. In other records, the name of `billId` is `recurringPaymentId`. */
export class SavedBillModel extends record('SavedBillModel', {
  id: numericId,
  billId: string.from('bill_id'),
  userId: string.from('user_id'),
  zlpSku: string.from('zlp_sku'),
  alias: string,
  isAuto: boolean.from('is_auto'),
  maxAmount: number.from('max_amount'),
  dueDate: string.from('due_date'),
  dueAmount: number.from('due_amount'),
  accountPaymentId: numericId.from('account_payment_id'),
  status: string,
  reference: string,
  categoryId: numericId.from('category_id'),
  taeId: numericId.from('tae_id'),
  createdAt: string.from('created_at'),
  referenceTypeId: numericId.from('reference_type_id'),
  service: nested(BillServiceModel),
  billPaymentUse: boolean.from('bill_payment_use'),
}) {}

export const pageFields = {
  totalCount: integer.from('total_count'),
  totalPages: integer.from('total_pages'),
  pageSize: integer.from('page_size'),
  pageNumber: integer.from('page_number'),
}

export class RecurringPaymentsPage extends record('RecurringPaymentsPage', {
  ...pageFields,
  payments: array(nested(SavedBillModel)),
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

export class PaymentRecordReference extends record('PaymentRecordReference', {
  id: string,
  value: string,
  type: string,
}) {}

/** A payment to a biller. Before the user has paid, only `service` is set. */
export class BillPaymentRecordModel extends record('BillPaymentRecordModel', {
  service: nested(BillServiceModel),
  amount: number.default(0),
  approvalNumber: string.from('approval_number').optional(),
  references: array(nested(PaymentRecordReference)).optional(),
  categoryId: number.from('category_id').default(0),
  referenceTypeId: number.from('reference_type_id').default(0),
  categoryName: string.from('category_name').optional(),
}) {}

/** The kinds of payment forms. The backend sends the position in this list, starting at 1. */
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

export const isInterfaceKind = (id: number, kind: ServiceInterfaceKind) => interfaceKinds[id - 1] === kind

/** Returns the biller's format for a reference number of this length. If several match, prefers the format of the earlier payment. */
export function matchReferenceType(biller: BillServiceModel, { length }: string, earlierTypeId?: NumericId) {
  const types = biller.supportedReferences.filter(
    type => type.minReferenceLength <= length && length <= type.maxReferenceLength,
  )
  return types.find(({ referenceTypeId }) => referenceTypeId === earlierTypeId) ?? types[0]
}

export const BillPurchaseKind = enumeration('BillPurchaseKind', [
  'purchaseNewBill',
  'purchaseNewBillToSave',
  'purchaseSavedBill',
  'payAgainBill',
  'editSavedBill',
])
export type BillPurchaseKind = EnumMember<typeof BillPurchaseKind>

/** Arguments of the data entry page. For new bills, only the biller and the kind are set. */
export class BillDataRouteArgs extends record('BillDataRouteArgs', {
  biller: nested(BillServiceModel),
  kind: picklist(BillPurchaseKind),
  /** The amount due on a saved bill. */
  amount: number.default(0),
  /** The reference number without its prefix. Empty for new bills. */
  savedReference: string.default(''),
  referenceTypeId: numericId.default(0),
  prefix: string.default(''),
  alias: string.default(''),
  /** The `billId` of a saved bill. */
  recurringPaymentId: string.default(''),
}) {}

/** Returns the arguments of the data entry page for a saved bill. */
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
