import {
  array,
  boolean,
  decoration,
  type EnumMember,
  enumeration,
  integer,
  nested,
  picklist,
  record,
  string,
} from '../../../records'

/** How far the user is behind on payments. Unknown values throw an error, because ignoring them could hide a debt. */
export const AplState = enumeration('AplState', {
  writeOff: 'CARTERA_VENCIDA',
  serious: 'MORA_GRAVE',
  light: 'MORA_LEVE',
  operative: '',
})
export type AplState = EnumMember<typeof AplState>

export class BillingPeriod extends record('BillingPeriod', {
  year: integer,
  month: integer,
  name: string,
  /** The ID of the PDF document, if it exists. */
  code: string.optional(),
  /** The name of a color token. */
  color: string.default('foundationPrimaryB'),
  enable: boolean,
}) {}

class BillingPeriods extends record('BillingPeriods', {
  previous: nested(BillingPeriod),
  actual: nested(BillingPeriod),
  next: nested(BillingPeriod),
}) {}

export class StatementDataRow extends record('StatementDataRow', { name: string, value: string, color: decoration }) {}

class StatementDetail extends record('StatementDetail', {
  rows: array(nested(StatementDataRow)).from('statement_data_detail'),
}) {}

class HelpItem extends record('HelpItem', { description: string, icon: string.optional() }) {}

class HelpAdditionalInfo extends record('HelpAdditionalInfo', {
  title: string,
  description: string,
  items: array(nested(HelpItem)),
  icon: string.optional(),
}) {}

export class HelpInformation extends record('HelpInformation', {
  description: string,
  additionalInfo: nested(HelpAdditionalInfo).from('additional_info'),
  icon: string.optional(),
}) {}

export class BillingSummary extends record('BillingSummary', {
  paymentEnabled: boolean.from('payment_enabled').default(false),
  periods: nested(BillingPeriods),
  aplState: picklist(AplState).from('apl_state').default('operative'),
  openBill: boolean.from('open_bill'),
  periodDetail: array(nested(StatementDataRow)).from('period_detail').optional(),
  statementDetail: nested(StatementDetail).from('statement_detail').optional(),
  paymentBillInformation: array(nested(StatementDataRow)).from('payment_bill_information').optional(),
  helpInformation: array(nested(HelpInformation)).from('help_information').optional(),
}) {}

export class StatementSummaryRow extends record('StatementSummaryRow', {
  title: string,
  titleValue: string.from('title_value'),
  subtitle: string,
  subtitleValue: string.from('subtitle_value').optional(),
  field: string.optional(),
  fieldValue: string.from('field_value').optional(),
}) {}

export class MovementDetail extends record('MovementDetail', {
  topInfo: nested(StatementSummaryRow).from('top_info'),
  bottomInfo: nested(StatementSummaryRow).from('bottom_info').optional(),
}) {}

/** One page of transactions of the same type, such as purchases. */
export class MovementSection extends record('MovementSection', {
  key: string,
  title: string,
  value: string,
  labelTotal: string.from('label_total'),
  page: integer,
  totalPage: integer.from('total_page'),
  movements: array(nested(MovementDetail)).from('movement_detail_response'),
}) {}

export class MovementsReply extends record('MovementsReply', {
  featureActive: boolean.from('feature_active'),
  sections: array(nested(MovementSection)).from('movement_type_response').optional(),
}) {}
