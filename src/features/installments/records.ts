import { lenient, lenientList, lenientText } from '../../host-bridge/lenient'
import { array, boolean, decoration, integer, nested, numericId, record, string, stringOrNumber } from '../../records'

/** A label and a value from the backend, such as "Tasa" and "2%". */
export class InstallmentDetailItem extends record('InstallmentDetailItem', {
  key: stringOrNumber,
  value: stringOrNumber,
}) {}

class InstallmentsWidgetHeader extends record('InstallmentsWidgetHeader', {
  buttonText: string.from('button_text').optional(),
  listType: string.from('list_type').optional(),
  disclaimer: string.optional(),
}) {}

export class InstallmentsWidgetHeaders extends record('InstallmentsWidgetHeaders', {
  title: string.optional(),
  description: string.optional(),
  headers: array(nested(InstallmentsWidgetHeader)).optional(),
}) {}

class StoreInfo extends record('StoreInfo', { name: string, image: decoration }) {}

class PurchaseRewards extends record('PurchaseRewards', { type: string, value: string, color: decoration }) {}

class PurchaseDetail extends record('PurchaseDetail', { image: decoration, title: string, subtitle: string }) {}

/** A purchase that can be paid in installments. */
export class PurchaseToDiffer extends record('PurchaseToDiffer', {
  movementCode: string.from('movement_code'),
  amount: string.default(''),
  date: string.default(''),
  numOperationInstallment: numericId.from('num_operation_installment').default(0),
  financingNumber: numericId.from('financing_number').default(0),
  currentNumberInstallment: integer.from('current_number_installment').default(0),
  currencyNumber: numericId.from('currency_number').default(0),
  statementNumber: numericId.from('statement_number').default(0),
  movementNumInStatement: numericId.from('movement_num_in_statement').default(0),
  storeInfo: nested(StoreInfo).from('store_info').optional(),
  rewards: nested(PurchaseRewards).optional(),
  purchaseDetail: nested(PurchaseDetail).from('purchase_detail_model').optional(),
}) {}

export class EmptyDisplay extends record('EmptyDisplay', {
  title: string,
  disclaimer: string,
  textButton: string.from('text_button'),
  urlButton: string.from('url_button'),
}) {}

export class PurchasesToDifferList extends record('PurchasesToDifferList', {
  emptyDisplay: nested(EmptyDisplay).from('empty_display'),
  movements: array(nested(PurchaseToDiffer)).default([]),
}) {}

/** Identifies a purchase in requests for installment plans. */
export class InstallmentRequestItem extends record('InstallmentRequestItem', {
  movementCode: string.from('movement_code'),
  currencyNumber: numericId.from('currency_number'),
  financingNumber: numericId.from('financing_number'),
  numOperationQuota: numericId.from('num_operation_quota'),
  movementNumInStatement: numericId.from('movement_num_in_statement'),
  statementNumber: numericId.from('statement_number'),
  installmentSimulation: integer.from('installment_simulation').optional(),
}) {}

class InstallmentDetailHeader extends record('InstallmentDetailHeader', {
  number: integer,
  description: string,
  amount: string,
}) {}

class InstallmentDetail extends record('InstallmentDetail', {
  title: string,
  container: array(nested(InstallmentDetailItem)),
  header: nested(InstallmentDetailHeader).optional(),
  footer: nested(InstallmentDetailItem).optional(),
}) {}

class MovementDetailEntry extends record('MovementDetailEntry', {
  movementCode: string.from('movement_code'),
  name: string,
  amount: string,
  installmentNumber: string.from('installment_number').optional(),
  tax: string.optional(),
}) {}

class MovementDetail extends record('MovementDetail', {
  title: string,
  content: array(nested(MovementDetailEntry)),
  footer: array(nested(InstallmentDetailItem)).optional(),
}) {}

/** An installment plan with its cost. */
export class InstallmentOption extends record('InstallmentOption', {
  title: string,
  number: integer,
  description: string,
  tax: string,
  disclaimer: string.optional(),
  detail: nested(InstallmentDetail).optional(),
  /** Details of the purchases in the installment plan. */
  movementDetail: nested(MovementDetail).from('movement_detail').optional(),
  selected: boolean.default(false),
  amount: string.optional(),
  annualInterest: string.from('annual_interest').optional(),
  detailTitle: string.from('detail_title').optional(),
}) {}

/** Further installment options. Their cost is calculated when the user selects one. */
class OtherInstallmentsChoice extends record('OtherInstallmentsChoice', {
  enabled: boolean.default(false),
  description: string.default(''),
  options: array(integer).default([]),
}) {}

export class InstallmentsOptions extends record('InstallmentsOptions', {
  installments: array(nested(InstallmentOption)),
  other: nested(OtherInstallmentsChoice),
}) {}

class SelectedInstallmentSummary extends record('SelectedInstallmentSummary', {
  header: array(nested(InstallmentDetailItem)),
  container: array(nested(InstallmentDetailItem)).default([]),
}) {}

class RejectionResource extends record('RejectionResource', {
  resourceUrl: decoration.from('resource_url'),
  resourceType: decoration.from('resource_type'),
}) {}

class RejectionButton extends record('RejectionButton', { title: string }) {}

class RejectionButtons extends record('RejectionButtons', {
  primary: nested(RejectionButton).optional(),
  secondary: nested(RejectionButton).optional(),
}) {}

/** Explains why the purchases can't be paid in installments. */
export class InstallmentsRejectionInfo extends record('InstallmentsRejectionInfo', {
  title: string,
  subtitle: string,
  resource: nested(RejectionResource).default(new RejectionResource()),
  buttons: nested(RejectionButtons),
}) {}

export class InstallmentsOptionsResponse extends record('InstallmentsOptionsResponse', {
  selectedInstallment: nested(SelectedInstallmentSummary).from('selected_installment').optional(),
  title: string.optional(),
  installmentsOptions: nested(InstallmentsOptions).from('installments_options').optional(),
  disclaimer: string.optional(),
  rejectionInfo: nested(InstallmentsRejectionInfo).from('rejection_info').optional(),
}) {}

/** Request body for confirming an installment plan. */
export class InstallmentsSummaryRequest extends record('InstallmentsSummaryRequest', {
  numOperationQuota: numericId.from('num_operation_quota'),
  financingNumber: numericId.from('financing_number'),
  currencyNumber: numericId.from('currency_number'),
  movementCode: string.from('movement_code'),
  statementNumber: numericId.from('statement_number'),
  installmentsNumberConfirmation: integer.from('installments_number_confirmation'),
  movementNumberInStatement: numericId.from('movement_number_in_statement'),
  /** The host returns this token after the user has authenticated. */
  token: string.optional(),
}) {}

export class InstallmentsSummaryArgs extends record('InstallmentsSummaryArgs', {
  requests: array(nested(InstallmentsSummaryRequest)),
  option: nested(InstallmentOption),
}) {}

export class BulkConfirmationArgs extends record('BulkConfirmationArgs', {
  installments: array(nested(InstallmentsSummaryRequest)),
}) {}

class ConfirmationDetailHeader extends record('ConfirmationDetailHeader', {
  number: integer,
  description: string.optional(),
  amount: string.optional(),
}) {}

class ConfirmationDetailBody extends record('ConfirmationDetailBody', {
  title: lenientText('title'),
  header: lenient(nested(ConfirmationDetailHeader).optional()),
  footer: lenient(nested(InstallmentDetailItem).optional()),
  container: lenient(lenientList(nested(InstallmentDetailItem)).default([])),
}) {}

export class ConfirmationSummary extends record('ConfirmationSummary', {
  date: lenientText('date'),
  detailBody: lenient(nested(ConfirmationDetailBody).from('detail_body').optional()),
  message: lenientText('message'),
  subtitle: lenient(nested(InstallmentDetailItem).optional()),
  title: lenientText('title'),
}) {}

class ConfirmationPayload extends record('ConfirmationPayload', { status: string }) {}

export class ConfirmationResult extends record('ConfirmationResult', {
  payload: nested(ConfirmationPayload),
  summaryDetail: lenient(nested(ConfirmationSummary).from('summary_detail').optional()),
}) {}

export class BulkConfirmationResult extends record('BulkConfirmationResult', {
  subtitle: lenientText('subtitle'),
  title: lenientText('title'),
  primaryButton: lenientText('primary_button'),
  secondaryButton: lenientText('secondary_button'),
  image: lenientText('image'),
}) {}
