import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { shortAmount, writtenSymbol } from '../../../design-system/money/amount-formatter'
import type { Currency } from '../../../host-bridge/country'
import type { TopUpPackageModel } from './records'

type Limits = Partial<Pick<TopUpPackageModel, 'minAmount' | 'maxAmount' | 'iteration'>>

/** Which amounts a package takes. A limit that is absent, or no number, doesn't limit. */
export const amountRuleOf = (
  limits: Limits,
  texts: { readonly multipleErrorMessage: string; readonly rangeAmountErrorMessage: string },
  currency: Currency,
) =>
  new AmountInputRule({
    minimum: limitOr(0, limits.minAmount),
    maximum: limitOr(Number.MAX_VALUE, limits.maxAmount),
    step: limitOr(0, limits.iteration),
    multipleError: withLimits(texts.multipleErrorMessage, limits, currency),
    rangeError: withLimits(texts.rangeAmountErrorMessage, limits, currency),
    decimalsAllowed: true,
  })

/** The texts take the limits as they came, and in the country's own way once one of them has thousands. */
export function withLimits(text: string, { minAmount, maxAmount, iteration }: Limits, currency: Currency) {
  const hasThousands = [minAmount, maxAmount, iteration].some(limit => Number(limit) >= 1000)
  const written = (limit = '') => {
    const amount = hasThousands ? limitOr(undefined, limit) : undefined
    return amount === undefined ? limit : shortAmount(amount, currency).slice(writtenSymbol(currency).length)
  }
  return text
    .replaceAll('__MULTIPLE__', () => written(iteration))
    .replace(/__MIN(AMOUNT__|VALUE)/g, () => written(minAmount))
    .replace(/__MAX(AMOUNT__|VALUE)/g, () => written(maxAmount))
}

function limitOr<T>(otherwise: T, text: string | undefined) {
  const limit = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(limit) ? limit : otherwise
}
