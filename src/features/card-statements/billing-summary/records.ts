import { enumeration, flag, integer, list, type MemberOf, nested, oneOf, record, text } from '../../../records'

/** How the card's debt stands. An unknown text isn't read: it must not pass for a card in order. */
export const AplState = enumeration('AplState', {
  writeOff: 'CARTERA_VENCIDA',
  serious: 'MORA_GRAVE',
  light: 'MORA_LEVE',
  operative: '',
})
export type AplState = MemberOf<typeof AplState>

export class BillingPeriod extends record('BillingPeriod', {
  year: integer,
  month: integer,
  name: text,
  /** Of its PDF, once there is one. */
  code: text.optional(),
  /** A colour token. */
  color: text.or('foundationPrimaryB'),
  enable: flag,
}) {}

class BillingPeriods extends record('BillingPeriods', {
  previous: nested(BillingPeriod),
  actual: nested(BillingPeriod),
  next: nested(BillingPeriod),
}) {}

/** A labelled figure, written as the user reads it. */
export class StatementDataRow extends record('StatementDataRow', { name: text, value: text, color: text }) {}

class StatementDetail extends record('StatementDetail', {
  rows: list(nested(StatementDataRow)).from('statement_data_detail'),
}) {}

class HelpItem extends record('HelpItem', { description: text, icon: text.optional() }) {}

class HelpAdditionalInfo extends record('HelpAdditionalInfo', {
  title: text,
  description: text,
  items: list(nested(HelpItem)),
  icon: text.optional(),
}) {}

export class HelpInformation extends record('HelpInformation', {
  description: text,
  additionalInfo: nested(HelpAdditionalInfo).from('additional_info'),
  icon: text.optional(),
}) {}

export class BillingSummary extends record('BillingSummary', {
  paymentEnabled: flag.from('payment_enabled').or(false),
  periods: nested(BillingPeriods),
  aplState: oneOf(AplState).from('apl_state').or('operative'),
  openBill: flag.from('open_bill'),
  periodDetail: list(nested(StatementDataRow)).from('period_detail').optional(),
  statementDetail: nested(StatementDetail).from('statement_detail').optional(),
  paymentBillInformation: list(nested(StatementDataRow)).from('payment_bill_information').optional(),
  helpInformation: list(nested(HelpInformation)).from('help_information').optional(),
}) {}

export class StatementSummaryRow extends record('StatementSummaryRow', {
  title: text,
  titleValue: text.from('title_value'),
  subtitle: text,
  subtitleValue: text.from('subtitle_value').optional(),
  field: text.optional(),
  fieldValue: text.from('field_value').optional(),
}) {}

export class MovementDetail extends record('MovementDetail', {
  topInfo: nested(StatementSummaryRow).from('top_info'),
  bottomInfo: nested(StatementSummaryRow).from('bottom_info').optional(),
}) {}

/** Movements of one type, which goes on page by page. */
export class MovementSection extends record('MovementSection', {
  key: text,
  title: text,
  value: text,
  labelTotal: text.from('label_total'),
  page: integer,
  totalPage: integer.from('total_page'),
  movements: list(nested(MovementDetail)).from('movement_detail_response'),
}) {}

export class MovementsReply extends record('MovementsReply', {
  featureActive: flag.from('feature_active'),
  sections: list(nested(MovementSection)).from('movement_type_response').optional(),
}) {}
