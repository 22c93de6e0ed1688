import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { isMultipleOf } from '../../../design-system/money/round-float'
import type { Currency } from '../../../host-bridge/country'
import type { AmountInputValidator } from './input-validators'

export const isValidAmount = (rules: AmountInputValidator, amount: number) => !findViolation(rules, amount)

/** Returns the error message for an invalid amount. An empty field has no error. */
export function amountError(rules: AmountInputValidator, amount: number, currency: Currency): string | undefined {
  const violation = amount === 0 ? undefined : findViolation(rules, amount)
  return violation?.message.replace('@s', () => AmountFormatter(violation.limit, currency))
}

function findViolation(rules: AmountInputValidator, amount: number) {
  const { min_amount, multiple_amount } = rules
  const max_amount = Math.min(rules.max_amount, maxExactAmount)
  if (amount > max_amount) return { message: rules.max_error_message, limit: max_amount }
  if (amount < min_amount) return { message: rules.min_error_message, limit: min_amount }
  if (!isMultipleOf(multiple_amount, amount)) return { message: rules.multiple_error_message, limit: multiple_amount }
  return undefined
}

/** JavaScript numbers can't represent the cents of larger amounts exactly. */
const maxExactAmount = Number.MAX_SAFE_INTEGER / 100
