import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import type { TopUpPackageModel } from './records'

type Limits = Partial<Pick<TopUpPackageModel, 'minAmount' | 'maxAmount' | 'iteration'>>

/** Which amounts a package takes. A limit that is absent, or no number, doesn't limit. */
export const amountRuleOf = (
  limits: Limits,
  texts: { readonly multipleErrorMessage: string; readonly rangeAmountErrorMessage: string },
) =>
  new AmountInputRule({
    minimum: limitOr(0, limits.minAmount),
    maximum: limitOr(Number.MAX_VALUE, limits.maxAmount),
    step: limitOr(0, limits.iteration),
    multipleError: withLimits(texts.multipleErrorMessage, limits),
    rangeError: withLimits(texts.rangeAmountErrorMessage, limits),
    decimalsAllowed: true,
  })

/** The texts take the limits as they are written there. */
export const withLimits = (text: string, { minAmount = '', maxAmount = '', iteration = '' }: Limits) =>
  text
    .replaceAll('__MULTIPLE__', () => iteration)
    .replaceAll('__MINAMOUNT__', () => minAmount)
    .replaceAll('__MAXAMOUNT__', () => maxAmount)

function limitOr(otherwise: number, text: string | undefined) {
  const limit = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(limit) ? limit : otherwise
}
