import type { Currency } from '../../host-bridge/country'

/** Parses the amount in a text, such as "-$1,234.50". Returns 0 if the text contains no amount. */
export function parseAmount(text: string, currency: Currency): number {
  const { whole = '', fraction = '' } = splitNumber(findNumber(text), currency) ?? {}
  const amount = Number(`${whole}.${fraction}0`)
  return text.includes('-') && amount > 0 ? -amount : amount
}

/**
 * Finds the number in a text: "15.00" in "Total: $15.00." An incomplete number such as "15." is returned as it is. Returns an empty text for
 * "15 mil", because 15 would be a wrong amount.
 */
export function findNumber(text: string): string {
  if (/^[\d.,]*$/.test(text)) return text
  if (numberWithMultiplier.test(text)) return ''
  // The point in "S/.15" and "No.15" isn't a decimal separator.
  const number = /(?:(?<![\p{L}/])[.,])?\d(?:.*\d)?/su.exec(text)?.[0] ?? ''
  return number.replace(/(?<=\d)['’\u00a0\u2009\u202f](?=\d{3}(?!\d))/g, '') // other thousands separators
}

/** Matches "5k", "2 millones", "mil 500" and "50 centavos", but not "$500 M.N." and "$500 m/cte", which name the currency. */
const numberWithMultiplier =
  /\d\s*(?:m(?![./][cln])|c[eé]nt\p{L}*|ctv?s?|k|mm|mi|mdp|[mb]il\p{L}*|lu[ck]as?|palos?|barras?|gambas?|melon(?:es)?|paus?|thousand|grand)(?!\p{L})|(?<!\p{L})mil\s+\d/iu

/**
 * Splits a number with any separators at its decimal separator. A separator before three digits at the end is a thousands separator, unless
 * the currency uses it for decimals. Returns undefined if the text isn't a number, or if its size is unclear.
 */
export function splitNumber(
  number: string,
  { decimalSeparator, maxFractionDigits }: Currency,
): SplitNumber | undefined {
  const match = /^(\d*(?:[.,]\d{3})*?)(?:[.,](\d{0,2}))?$/.exec(number)
  const hasThreeDecimals =
    maxFractionDigits > 0 && number.length > 3 && number.indexOf(decimalSeparator) === number.length - 4
  if (!match || hasThreeDecimals || /^0*[.,]\d{3}/.test(number)) return undefined
  const [, whole = '', fraction] = match
  return { whole: whole.replace(/[.,]|^0+(?=\d)/g, ''), fraction }
}

export interface SplitNumber {
  readonly whole: string
  /** Undefined if the number has no decimal separator. */
  readonly fraction: string | undefined
}
