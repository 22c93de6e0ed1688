import { array, boolean, decoration, integer, nested, number, record, string, stringOrNumber } from '../../records'

export class LoanInformationItem extends record('LoanInformationItem', {
  description: string,
  iconUrl: decoration.from('icon_url'),
}) {}
export class LoanInformation extends record('LoanInformation', {
  title: string,
  subtitle: string,
  items: array(nested(LoanInformationItem)),
  confirmationText: string.from('confirmation_text'),
}) {}

export class FrozenCardItem extends record('FrozenCardItem', { key: string, value: string }) {}
export class FrozenCardContent extends record('FrozenCardContent', {
  title: string,
  subtitle: string,
  items: array(nested(FrozenCardItem)),
  image: decoration,
  buttonText: string.from('button_text'),
}) {}
export class FrozenCardCheck extends record('FrozenCardCheck', {
  information: nested(FrozenCardContent).optional(),
  frozen: boolean.default(false),
}) {}

export class LoanAmountSlider extends record('LoanAmountSlider', {
  description: string,
  minAmount: number.from('min_amount'),
  maxAmount: number.from('max_amount'),
  step: number,
}) {}

/** The cost of an installment, formatted by the backend. */
export class LoanInstallmentDetail extends record('LoanInstallmentDetail', {
  interestRate: string.from('interest_rate').optional(),
  amount: string.optional(),
  amountDescription: string.from('amount_description').optional(),
  totalAmount: string.from('total_amount').optional(),
  totalAmountDescription: string.from('total_amount_description').optional(),
}) {}
export class LoanInterestRateDetail extends record('LoanInterestRateDetail', {
  monthlyInterestRate: string.from('monthly_interest_rate').optional(),
  anualInterestRate: string.from('anual_interest_rate').optional(),
  description: string.optional(),
}) {}

/** A number of installments in which the user can repay the loan. */
export class LoanInstallment extends record('LoanInstallment', {
  number: integer,
  selected: boolean.default(false),
  installmentDetail: nested(LoanInstallmentDetail).from('installment_detail').optional(),
  interestRateDetail: nested(LoanInterestRateDetail).from('interest_rate_detail').optional(),
}) {}
export class LoanInstallmentsContainer extends record('LoanInstallmentsContainer', {
  title: string,
  installments: array(nested(LoanInstallment)),
  subtitle: string.optional(),
}) {}
export class LoanSimulation extends record('LoanSimulation', {
  title: string,
  subtitle: string,
  slider: nested(LoanAmountSlider),
  container: nested(LoanInstallmentsContainer),
}) {}

/** The amount and the number of installments that the user has selected. */
export class RequestedLoanAmount extends record('RequestedLoanAmount', { amount: number, installment: integer }) {}

export class LoanDetailsSummaryItem extends record('LoanDetailsSummaryItem', { value: string, description: string }) {}
export class LoanDetails extends record('LoanDetails', {
  title: string,
  disclaimer: string,
  summary: array(nested(LoanDetailsSummaryItem)),
}) {}

/** Request body for taking out a loan. */
export class LoanConfirmationRequest extends record('LoanConfirmationRequest', {
  amount: number,
  installment: integer,
}) {}
export class LoanConfirmationResult extends record('LoanConfirmationResult', {
  title: stringOrNumber,
  subtitle: stringOrNumber,
  primaryActionText: stringOrNumber.from('primary_action_text'),
}) {}

/** The user's device and location, as reported by the host. */
export class DeviceInfo extends record('DeviceInfo', {
  manufacturer: string.from('device_manufacturer').optional(),
  model: string.from('device_model').default(''),
  latitude: string.default(''),
  longitude: string.default(''),
}) {}
