import { flag, integer, list, nested, real, record, text, textOrNumber } from '../../records'

export class LoanInformationItem extends record('LoanInformationItem', {
  description: text,
  iconUrl: text.from('icon_url'),
}) {}
export class LoanInformation extends record('LoanInformation', {
  title: text,
  subtitle: text,
  items: list(nested(LoanInformationItem)),
  confirmationText: text.from('confirmation_text'),
}) {}

export class FrozenCardItem extends record('FrozenCardItem', { key: text, value: text }) {}
export class FrozenCardContent extends record('FrozenCardContent', {
  title: text,
  subtitle: text,
  items: list(nested(FrozenCardItem)),
  image: text,
  buttonText: text.from('button_text'),
}) {}
export class FrozenCardCheck extends record('FrozenCardCheck', {
  information: nested(FrozenCardContent).optional(),
  frozen: flag.or(false),
}) {}

export class LoanAmountSlider extends record('LoanAmountSlider', {
  description: text,
  minAmount: real.from('min_amount'),
  maxAmount: real.from('max_amount'),
  step: real,
}) {}

/** What an installment costs, as texts of the backend. */
export class LoanInstallmentDetail extends record('LoanInstallmentDetail', {
  interestRate: text.from('interest_rate').optional(),
  amount: text.optional(),
  amountDescription: text.from('amount_description').optional(),
  totalAmount: text.from('total_amount').optional(),
  totalAmountDescription: text.from('total_amount_description').optional(),
}) {}
export class LoanInterestRateDetail extends record('LoanInterestRateDetail', {
  monthlyInterestRate: text.from('monthly_interest_rate').optional(),
  anualInterestRate: text.from('anual_interest_rate').optional(),
  description: text.optional(),
}) {}

/** A number of installments in which a loan can be paid back. */
export class LoanInstallment extends record('LoanInstallment', {
  number: integer,
  selected: flag.or(false),
  installmentDetail: nested(LoanInstallmentDetail).from('installment_detail').optional(),
  interestRateDetail: nested(LoanInterestRateDetail).from('interest_rate_detail').optional(),
}) {}
export class LoanInstallmentsContainer extends record('LoanInstallmentsContainer', {
  title: text,
  installments: list(nested(LoanInstallment)),
  subtitle: text.optional(),
}) {}
export class LoanSimulation extends record('LoanSimulation', {
  title: text,
  subtitle: text,
  slider: nested(LoanAmountSlider),
  container: nested(LoanInstallmentsContainer),
}) {}

/** What the user has chosen. */
export class RequestedLoanAmount extends record('RequestedLoanAmount', { amount: real, installment: integer }) {}

export class LoanDetailsSummaryItem extends record('LoanDetailsSummaryItem', { value: text, description: text }) {}
export class LoanDetails extends record('LoanDetails', {
  title: text,
  disclaimer: text,
  summary: list(nested(LoanDetailsSummaryItem)),
}) {}

/** The order of a loan, as the backend gets it. */
export class LoanConfirmationRequest extends record('LoanConfirmationRequest', {
  amount: real,
  installment: integer,
}) {}
export class LoanConfirmationResult extends record('LoanConfirmationResult', {
  title: textOrNumber,
  subtitle: textOrNumber,
  primaryActionText: textOrNumber.from('primary_action_text'),
}) {}

/** What the host says about the phone. */
export class DeviceInfo extends record('DeviceInfo', {
  manufacturer: text.from('device_manufacturer').optional(),
  model: text.from('device_model').or(''),
  latitude: text.or(''),
  longitude: text.or(''),
}) {}
