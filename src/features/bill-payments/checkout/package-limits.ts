import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { shortAmount, writtenSymbol } from '../../../design-system/money/amount-formatter'
import type { Currency } from '../../../host-bridge/country'
import type { BillPaymentsRemoteConfig } from '../remote-config'
import type { TopUpPackageModel } from './records'

type Limits = Partial<Pick<TopUpPackageModel, 'minAmount' | 'maxAmount' | 'iteration'>>

/** Which amounts a package takes. A limit that is absent, or no number, doesn't limit. */
export const amountRuleFor = (
  limits: Limits,
  texts: { readonly multipleErrorMessage: string; readonly rangeAmountErrorMessage: string },
) =>
  new AmountInputRule({
    minimum: limitOr(0, limits.minAmount),
    maximum: limitOr(Number.MAX_VALUE, limits.maxAmount),
    step: limitOr(0, limits.iteration),
    multipleError: insertLimits(texts.multipleErrorMessage, limits),
    rangeError: insertLimits(texts.rangeAmountErrorMessage, limits),
    decimalsAllowed: true,
  })

/** The texts take the limits as they are written there. */
export const insertLimits = (text: string, { minAmount = '', maxAmount = '', iteration = '' }: Limits) =>
  text
    .replaceAll('__MULTIPLE__', () => iteration)
    .replace(/__MIN(AMOUNT__|VALUE)/g, () => minAmount)
    .replace(/__MAX(AMOUNT__|VALUE)/g, () => maxAmount)

/** The host's limits for what is typed: as `plain` writes them, and in the country's own way once they have thousands. */
export function formatLimits(
  { minValidAmount, maxValidAmount }: BillPaymentsRemoteConfig,
  currency: Currency,
  plain: (limit: number) => string,
): Limits {
  const written = (limit: number) =>
    maxValidAmount < 1000 ? plain(limit) : shortAmount(limit, currency).slice(writtenSymbol(currency).length)
  return { minAmount: written(minValidAmount), maxAmount: written(maxValidAmount) }
}

function limitOr(otherwise: number, text: string | undefined) {
  const limit = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(limit) ? limit : otherwise
}
