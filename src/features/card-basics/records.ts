import { enumeration, integer, list, nested, oneOf, real, record, text } from '../../records'

// How cash withdrawal with the card works.

class CashWithdrawalInfoRow extends record('CashWithdrawalInfoRow', {
  text,
  value: text,
  /** A token of the palette. */
  color: text.optional(),
}) {}

class CashWithdrawalIcon extends record('CashWithdrawalIcon', { name: text, color: text.optional() }) {}

class CashWithdrawalBanner extends record('CashWithdrawalBanner', {
  text,
  icon: nested(CashWithdrawalIcon),
  background: text.optional(),
}) {}

class CashWithdrawalDisclaimer extends record('CashWithdrawalDisclaimer', {
  text,
  icon: nested(CashWithdrawalIcon),
}) {}

const CashWithdrawalFlow = enumeration('CashWithdrawalFlow', { permits: 'PERMITS', spendingLimit: 'SPENDING_LIMIT' })

const CashWithdrawalBannerState = enumeration('CashWithdrawalBannerState', {
  frozen: 'FROZEN',
  active: 'ACTIVE',
  blocked: 'BLOCKED',
})

class CashWithdrawalCard extends record('CashWithdrawalCard', {
  type: text,
  code: text,
  state: oneOf(CashWithdrawalBannerState),
  subState: text.from('sub_state'),
}) {}

export class CashWithdrawalLanding extends record('CashWithdrawalLanding', {
  title: text,
  subTitle: text.from('sub_title'),
  info: list(nested(CashWithdrawalInfoRow)),
  banner: nested(CashWithdrawalBanner).optional(),
  /** Where the banner leads. */
  flow: oneOf(CashWithdrawalFlow).optional(),
  disclaimer: nested(CashWithdrawalDisclaimer).optional(),
  cards: list(nested(CashWithdrawalCard)).optional(),
}) {}

// The credit line, and the limit below it that the user sets.

export class CreditLineBalance extends record('CreditLineBalance', {
  amountUsed: real.from('amount_used'),
  currencyCode: text.from('currency_code'),
}) {}

class CreditLineBalances extends record('CreditLineBalances', {
  primary: nested(CreditLineBalance),
  secondary: nested(CreditLineBalance).optional(),
}) {}

export class CreditLine extends record('CreditLine', {
  currencyCode: text.from('currency_code'),
  /** The largest limit. */
  amount: real.from('credit_line_amount'),
  /** From one limit to the next, and the smallest one. */
  step: integer.or(1),
  customLimitAmount: real.from('custom_limit_amount').optional(),
}) {}

class CreditLines extends record('CreditLines', {
  primary: nested(CreditLine),
  secondary: nested(CreditLine).optional(),
}) {}

export class CreditLinesInfo extends record('CreditLinesInfo', {
  balance: nested(CreditLineBalances),
  creditLines: nested(CreditLines).from('credit_lines'),
}) {}

export class CustomLimitRequest extends record('CustomLimitRequest', {
  customLimitAmount: real.from('custom_limit_amount'),
  secondaryCustomLimitAmount: real.from('secondary_custom_limit_amount').optional(),
}) {}
