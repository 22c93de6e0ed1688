import type { Currency } from '../../host-bridge/country'

/** Parses a formatted amount. Returns 0 if the text contains no number. */
export function parseAmount(text: string, currency: Currency): number {
  const amount = Number(normalizeAmountText(text, currency).replaceAll('-', '')) || 0
  return text.includes('-') && amount > 0 ? -amount : amount
}

/** Removes the symbol and the thousands separators, and uses a point for the decimals: "R$1.234,50" becomes "1234.50". */
export const normalizeAmountText = (text: string, { symbol, thousandsSeparator, decimalSeparator }: Currency) =>
  (text.replace(/\s/g, '').split(symbol).at(-1) ?? '')
    .replaceAll(thousandsSeparator, '')
    .replaceAll(decimalSeparator, '.')
