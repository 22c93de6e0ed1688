import type { Currency } from '../../host-bridge/country'

/** The amount that a money text stands for. A "-" anywhere makes it negative; what holds no number is 0. */
export function parseAmount(text: string, currency: Currency): number {
  const amount = Number(normalizeAmountText(text, currency).replaceAll('-', '')) || 0
  return text.includes('-') && amount > 0 ? -amount : amount
}

/** A money text without symbol and grouping, with a point as decimal mark: "1234.50". */
export const normalizeAmountText = (text: string, { symbol, thousandsSeparator, decimalSeparator }: Currency) =>
  (text.replace(/\s/g, '').split(symbol).at(-1) ?? '')
    .replaceAll(thousandsSeparator, '')
    .replaceAll(decimalSeparator, '.')
