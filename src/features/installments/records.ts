import { lenient, lenientList, lenientText } from '../../host-bridge/lenient'
import { flag, idNumber, integer, list, nested, record, text, textOrNumber } from '../../records'

/** A line of a table that the backend has written: "Tasa" and "2%". */
export class InstallmentDetailItem extends record('InstallmentDetailItem', {
  key: textOrNumber,
  value: textOrNumber,
}) {}

// The purchases that can be paid in installments.

class InstallmentsWidgetHeader extends record('InstallmentsWidgetHeader', {
  buttonText: text.from('button_text').optional(),
  listType: text.from('list_type').optional(),
  disclaimer: text.optional(),
}) {}

export class InstallmentsWidgetHeaders extends record('InstallmentsWidgetHeaders', {
  title: text.optional(),
  description: text.optional(),
  headers: list(nested(InstallmentsWidgetHeader)).optional(),
}) {}

class StoreInfo extends record('StoreInfo', { name: text, image: text }) {}

class PurchaseRewards extends record('PurchaseRewards', { type: text, value: text, color: text }) {}

class PurchaseDetail extends record('PurchaseDetail', { image: text, title: text, subtitle: text }) {}

export class PurchaseToDiffer extends record('PurchaseToDiffer', {
  movementCode: text.from('movement_code'),
  amount: text.or(''),
  date: text.or(''),
  numOperationInstallment: idNumber.from('num_operation_installment').or(0),
  financingNumber: idNumber.from('financing_number').or(0),
  currentNumberInstallment: integer.from('current_number_installment').or(0),
  currencyNumber: idNumber.from('currency_number').or(0),
  statementNumber: idNumber.from('statement_number').or(0),
  movementNumInStatement: idNumber.from('movement_num_in_statement').or(0),
  storeInfo: nested(StoreInfo).from('store_info').optional(),
  rewards: nested(PurchaseRewards).optional(),
  purchaseDetail: nested(PurchaseDetail).from('purchase_detail_model').optional(),
}) {}

export class EmptyDisplay extends record('EmptyDisplay', {
  title: text,
  disclaimer: text,
  textButton: text.from('text_button'),
  urlButton: text.from('url_button'),
}) {}

export class PurchasesToDifferList extends record('PurchasesToDifferList', {
  emptyDisplay: nested(EmptyDisplay).from('empty_display'),
  movements: list(nested(PurchaseToDiffer)).or([]),
}) {}

// In how many installments they can be paid, and what each number costs.

/** A purchase in a question about installments. */
export class InstallmentRequestItem extends record('InstallmentRequestItem', {
  movementCode: text.from('movement_code'),
  currencyNumber: idNumber.from('currency_number'),
  financingNumber: idNumber.from('financing_number'),
  numOperationQuota: idNumber.from('num_operation_quota'),
  movementNumInStatement: idNumber.from('movement_num_in_statement'),
  statementNumber: idNumber.from('statement_number'),
  installmentSimulation: integer.from('installment_simulation').optional(),
}) {}

class InstallmentDetailHeader extends record('InstallmentDetailHeader', {
  number: integer,
  description: text,
  amount: text,
}) {}

class InstallmentDetail extends record('InstallmentDetail', {
  title: text,
  container: list(nested(InstallmentDetailItem)),
  header: nested(InstallmentDetailHeader).optional(),
  footer: nested(InstallmentDetailItem).optional(),
}) {}

class MovementDetailEntry extends record('MovementDetailEntry', {
  movementCode: text.from('movement_code'),
  name: text,
  amount: text,
  installmentNumber: text.from('installment_number').optional(),
  tax: text.optional(),
}) {}

class MovementDetail extends record('MovementDetail', {
  title: text,
  content: list(nested(MovementDetailEntry)),
  footer: list(nested(InstallmentDetailItem)).optional(),
}) {}

/** What it costs to pay in this number of installments. */
export class InstallmentOption extends record('InstallmentOption', {
  title: text,
  number: integer,
  description: text,
  tax: text,
  disclaimer: text.optional(),
  detail: nested(InstallmentDetail).optional(),
  /** The purchases that it covers. */
  movementDetail: nested(MovementDetail).from('movement_detail').optional(),
  selected: flag.or(false),
  amount: text.optional(),
  annualInterest: text.from('annual_interest').optional(),
  detailTitle: text.from('detail_title').optional(),
}) {}

/** The numbers that aren't offered, but can be asked for. */
class OtherInstallmentsChoice extends record('OtherInstallmentsChoice', {
  enabled: flag.or(false),
  description: text.or(''),
  options: list(integer).or([]),
}) {}

export class InstallmentsOptions extends record('InstallmentsOptions', {
  installments: list(nested(InstallmentOption)),
  other: nested(OtherInstallmentsChoice),
}) {}

class SelectedInstallmentSummary extends record('SelectedInstallmentSummary', {
  header: list(nested(InstallmentDetailItem)),
  container: list(nested(InstallmentDetailItem)).or([]),
}) {}

class RejectionResource extends record('RejectionResource', {
  resourceUrl: text.from('resource_url'),
  resourceType: text.from('resource_type'),
}) {}

class RejectionButton extends record('RejectionButton', { title: text }) {}

class RejectionButtons extends record('RejectionButtons', {
  primary: nested(RejectionButton).optional(),
  secondary: nested(RejectionButton).optional(),
}) {}

/** Why these purchases can't be paid in installments. */
export class InstallmentsRejectionInfo extends record('InstallmentsRejectionInfo', {
  title: text,
  subtitle: text,
  resource: nested(RejectionResource),
  buttons: nested(RejectionButtons),
}) {}

export class InstallmentsOptionsResponse extends record('InstallmentsOptionsResponse', {
  selectedInstallment: nested(SelectedInstallmentSummary).from('selected_installment').optional(),
  title: text.optional(),
  installmentsOptions: nested(InstallmentsOptions).from('installments_options').optional(),
  disclaimer: text.optional(),
  rejectionInfo: nested(InstallmentsRejectionInfo).from('rejection_info').optional(),
}) {}

// What is confirmed, and what came of it.

/** A purchase to be paid in this number of installments. */
export class InstallmentsSummaryRequest extends record('InstallmentsSummaryRequest', {
  numOperationQuota: idNumber.from('num_operation_quota'),
  financingNumber: idNumber.from('financing_number'),
  currencyNumber: idNumber.from('currency_number'),
  movementCode: text.from('movement_code'),
  statementNumber: idNumber.from('statement_number'),
  installmentsNumberConfirmation: integer.from('installments_number_confirmation'),
  movementNumberInStatement: idNumber.from('movement_number_in_statement'),
  /** The host's word that it was the user. */
  token: text.optional(),
}) {}

export class InstallmentsSummaryArgs extends record('InstallmentsSummaryArgs', {
  requests: list(nested(InstallmentsSummaryRequest)),
  option: nested(InstallmentOption),
}) {}

export class BulkConfirmationArgs extends record('BulkConfirmationArgs', {
  installments: list(nested(InstallmentsSummaryRequest)),
}) {}

class ConfirmationDetailHeader extends record('ConfirmationDetailHeader', {
  number: integer,
  description: text.optional(),
  amount: text.optional(),
}) {}

class ConfirmationDetailBody extends record('ConfirmationDetailBody', {
  title: lenientText('title'),
  header: lenient(nested(ConfirmationDetailHeader).optional()),
  footer: lenient(nested(InstallmentDetailItem).optional()),
  container: lenient(lenientList(nested(InstallmentDetailItem)).or([])),
}) {}

export class ConfirmationSummary extends record('ConfirmationSummary', {
  date: lenientText('date'),
  detailBody: lenient(nested(ConfirmationDetailBody).from('detail_body').optional()),
  message: lenientText('message'),
  subtitle: lenient(nested(InstallmentDetailItem).optional()),
  title: lenientText('title'),
}) {}

class ConfirmationPayload extends record('ConfirmationPayload', { status: text }) {}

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
