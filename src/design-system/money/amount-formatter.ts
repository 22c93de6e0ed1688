import type { Currency } from '../../host-bridge/country'
import { roundFloat } from './round-float'

/** Formats an amount, for example "-$1,234.50". Further decimals are cut off, not rounded. */
export function AmountFormatter(amount: number, currency: Currency, { showDecimals = true } = {}): string {
  const exact = roundFloat(amount)
  const [whole = '', fraction = ''] = plainDigits(Math.abs(exact)).split('.')
  const cents = fraction.padEnd(2, '0').slice(0, 2)
  const hasCents = showDecimals && currency.maxFractionDigits > 0 && (currency.minFractionDigits > 0 || cents !== '00')

  return `${exact < 0 ? '-' : ''}${currencyPrefix(currency)}${groupThousands(whole, currency)}${
    hasCents ? currency.decimalSeparator + cents : ''
  }`
}

/** Omits the decimals of whole amounts: "$1,234", but "$1,234.50". */
export const shortAmount = (amount: number, currency: Currency) =>
  AmountFormatter(amount, currency, { showDecimals: roundFloat(amount) % 1 !== 0 })

/** Returns the currency symbol, for some currencies with a space: "$" or "US$ ". */
export const currencyPrefix = ({ symbol, spaceAfterSymbol }: Currency) => (spaceAfterSymbol ? `${symbol} ` : symbol)

export const groupThousands = (digits: string, { thousandsSeparator }: Currency) =>
  digits.replace(/\B(?=(\d{3})+$)/g, thousandsSeparator)

/** Converts a number to text without an exponent: 1e21 becomes "1000000000000000000000". */
const plainDigits = (amount: number) =>
  amount < 1e21 ? String(amount) : amount.toLocaleString('en-US', { useGrouping: false }) // its first call is slow on phones
