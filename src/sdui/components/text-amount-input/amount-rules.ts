import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { isMultipleOf } from '../../../design-system/money/clear-noise'
import type { Currency } from '../../../host-bridge/country'
import type { AmountInputValidator } from './input-validators'

export const isValidAmount = (rules: AmountInputValidator, amount: number) => !brokenRule(rules, amount)

/** Why an amount can't be taken. Nobody is told so before there is one. */
export function amountError(rules: AmountInputValidator, amount: number, currency: Currency): string | undefined {
  const broken = amount === 0 ? undefined : brokenRule(rules, amount)
  return broken?.message.replace('@s', () => AmountFormatter(broken.limit, currency))
}

function brokenRule(rules: AmountInputValidator, amount: number) {
  const { min_amount, multiple_amount } = rules
  const max_amount = Math.min(rules.max_amount, largestExact)
  if (amount > max_amount) return { message: rules.max_error_message, limit: max_amount }
  if (amount < min_amount) return { message: rules.min_error_message, limit: min_amount }
  if (!isMultipleOf(multiple_amount, amount)) return { message: rules.multiple_error_message, limit: multiple_amount }
  return undefined
}

/** Above it a number no longer holds every cent, so that another amount would be sent than was typed. */
const largestExact = Number.MAX_SAFE_INTEGER / 100
