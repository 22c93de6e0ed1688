import { array, decoration, enumeration, integer, nested, number, picklist, record, string } from '../../records'

class CashWithdrawalInfoRow extends record('CashWithdrawalInfoRow', {
  text: string,
  value: string,
  /** The name of a color token. */
  color: string.optional(),
}) {}

class CashWithdrawalIcon extends record('CashWithdrawalIcon', { name: decoration, color: string.optional() }) {}

class CashWithdrawalBanner extends record('CashWithdrawalBanner', {
  text: string,
  icon: nested(CashWithdrawalIcon).default(new CashWithdrawalIcon()),
  background: string.optional(),
}) {}

class CashWithdrawalDisclaimer extends record('CashWithdrawalDisclaimer', {
  text: string,
  icon: nested(CashWithdrawalIcon).default(new CashWithdrawalIcon()),
}) {}

const CashWithdrawalFlow = enumeration('CashWithdrawalFlow', { permits: 'PERMITS', spendingLimit: 'SPENDING_LIMIT' })

const CashWithdrawalBannerState = enumeration('CashWithdrawalBannerState', {
  frozen: 'FROZEN',
  active: 'ACTIVE',
  blocked: 'BLOCKED',
})

class CashWithdrawalCard extends record('CashWithdrawalCard', {
  type: string,
  code: string,
  state: picklist(CashWithdrawalBannerState),
  subState: string.from('sub_state'),
}) {}

export class CashWithdrawalLanding extends record('CashWithdrawalLanding', {
  title: string,
  subTitle: string.from('sub_title'),
  info: array(nested(CashWithdrawalInfoRow)),
  banner: nested(CashWithdrawalBanner).optional(),
  /** The native screen that the banner opens. */
  flow: picklist(CashWithdrawalFlow).optional(),
  disclaimer: nested(CashWithdrawalDisclaimer).optional(),
  cards: array(nested(CashWithdrawalCard)).optional(),
}) {}

export class CreditLineBalance extends record('CreditLineBalance', {
  amountUsed: number.from('amount_used'),
  currencyCode: string.from('currency_code'),
}) {}

class CreditLineBalances extends record('CreditLineBalances', {
  primary: nested(CreditLineBalance),
  secondary: nested(CreditLineBalance).optional(),
}) {}

export class CreditLine extends record('CreditLine', {
  currencyCode: string.from('currency_code'),
  /** The maximum spending limit. */
  amount: number.from('credit_line_amount'),
  /** The minimum spending limit, and the step of the slider. */
  step: integer.default(1),
  customLimitAmount: number.from('custom_limit_amount').optional(),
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
  customLimitAmount: number.from('custom_limit_amount'),
  secondaryCustomLimitAmount: number.from('secondary_custom_limit_amount').optional(),
}) {}
