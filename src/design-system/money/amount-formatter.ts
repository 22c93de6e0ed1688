import type { Currency } from '../../host-bridge/country'
import { roundFloat } from './round-float'

/** Formats an amount: "$1,234.50", or "-$1,234.50". More than two decimals are cut off, not rounded. */
export function AmountFormatter(amount: number, currency: Currency, { showDecimals = true } = {}): string {
  const exact = roundFloat(amount)
  const [whole = '', fraction = ''] = plainDigits(Math.abs(exact)).split('.')
  const cents = fraction.padEnd(2, '0').slice(0, 2)
  const hasCents = showDecimals && currency.maxFractionDigits > 0 && (currency.minFractionDigits > 0 || cents !== '00')

  return `${exact < 0 ? '-' : ''}${currencyPrefix(currency)}${groupThousands(whole, currency)}${
    hasCents ? currency.decimalSeparator + cents : ''
  }`
}

/** Formats an amount without unnecessary decimals: "$1,234", but "$1,234.50". */
export const shortAmount = (amount: number, currency: Currency) =>
  AmountFormatter(amount, currency, { showDecimals: roundFloat(amount) % 1 !== 0 })

/** Returns the currency symbol, with a space if the currency has one: "$" or "US$ ". */
export const currencyPrefix = ({ symbol, spaceAfterSymbol }: Currency) => (spaceAfterSymbol ? `${symbol} ` : symbol)

export const groupThousands = (digits: string, { thousandsSeparator }: Currency) =>
  digits.replace(/\B(?=(\d{3})+$)/g, thousandsSeparator)

/** Converts a number to text without an exponent. Uses `toLocaleString` only for huge numbers, because its first call is slow on phones. */
const plainDigits = (amount: number) =>
  amount < 1e21 ? String(amount) : amount.toLocaleString('en-US', { useGrouping: false })
