import type { Currency } from '../../host-bridge/country'

/** Parses the amount in a text, such as "-$1,234.50". Returns 0 if the text contains no amount. */
export function parseAmount(text: string, currency: Currency): number {
  const { whole = '', fraction = '' } = splitNumber(findNumber(text), currency) ?? {}
  const amount = Number(`${whole}.${fraction}0`)
  return text.includes('-') && amount > 0 ? -amount : amount
}

/** Finds the number in a text: "15.00" in "Total: $15.00." An incomplete number such as "15." is returned as it is. */
export function findNumber(text: string): string {
  if (/^[\d.,]*$/.test(text)) return text
  // The point in "S/.15" and "No.15" isn't a decimal separator.
  return /(?:(?<![\p{L}/])[.,])?\d(?:.*\d)?/su.exec(text)?.[0] ?? ''
}

/**
 * Splits a number with any separators at its decimal separator. A separator before three digits at the end is a thousands separator, unless
 * the currency uses it for decimals. Returns undefined if the text isn't a number, or if its size is unclear.
 */
export function splitNumber(number: string, { decimalSeparator }: Currency): SplitNumber | undefined {
  const match = /^(\d*(?:[.,]\d{3})*?)(?:[.,](\d{0,2}))?$/.exec(number)
  const hasThreeDecimals = number.length > 3 && number.indexOf(decimalSeparator) === number.length - 4
  if (!match || hasThreeDecimals || /^0*[.,]\d{3}/.test(number)) return undefined
  const [, whole = '', fraction] = match
  return { whole: whole.replace(/[.,]|^0+(?=\d)/g, ''), fraction }
}

export interface SplitNumber {
  readonly whole: string
  /** Undefined if the number has no decimal separator. */
  readonly fraction: string | undefined
}
