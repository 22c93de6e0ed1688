import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { currencyPrefix, shortAmount } from '../../../design-system/money/amount-formatter'
import type { Currency } from '../../../host-bridge/country'
import type { BillPaymentsRemoteConfig } from '../remote-config'
import type { TopUpPackageModel } from './records'

type Limits = Partial<Pick<TopUpPackageModel, 'minAmount' | 'maxAmount' | 'iteration'>>

/** Returns the validation rule for an amount. Missing and non-numeric limits are ignored. */
export const amountRuleFor = (
  limits: Limits,
  texts: { readonly multipleErrorMessage: string; readonly rangeAmountErrorMessage: string },
) =>
  new AmountInputRule({
    minimum: parseLimit(0, limits.minAmount),
    maximum: parseLimit(Number.MAX_VALUE, limits.maxAmount),
    step: parseLimit(0, limits.iteration),
    stepError: insertLimits(texts.multipleErrorMessage, limits),
    rangeError: insertLimits(texts.rangeAmountErrorMessage, limits),
    decimalKeyboard: true,
  })

/** Replaces placeholders such as `__MINAMOUNT__` in a translated text. */
export const insertLimits = (text: string, { minAmount = '', maxAmount = '', iteration = '' }: Limits) =>
  text
    .replaceAll('__MULTIPLE__', () => iteration)
    .replace(/__MIN(AMOUNT__|VALUE)/g, () => minAmount)
    .replace(/__MAX(AMOUNT__|VALUE)/g, () => maxAmount)

export function formatLimits(
  { minValidAmount, maxValidAmount }: BillPaymentsRemoteConfig,
  currency: Currency,
  formatSmall: (limit: number) => string,
): Limits {
  const format = (limit: number) =>
    maxValidAmount < 1000 ? formatSmall(limit) : shortAmount(limit, currency).slice(currencyPrefix(currency).length)
  return { minAmount: format(minValidAmount), maxAmount: format(maxValidAmount) }
}

function parseLimit(fallback: number, text: string | undefined) {
  const limit = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(limit) ? limit : fallback
}
