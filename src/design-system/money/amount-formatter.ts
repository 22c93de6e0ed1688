import type { Currency } from '../../host-bridge/country'
import { clearNoise } from './clear-noise'

/** An amount as money: "$1,234.50". Decimals are cut, never rounded; the sign stands before the symbol. */
export function AmountFormatter(amount: number, currency: Currency, { showDecimals = true } = {}): string {
  const exact = clearNoise(amount)
  const [whole = '', fraction = ''] = plainDigits(Math.abs(exact)).split('.')
  const cents = fraction.padEnd(2, '0').slice(0, 2)
  const hasCents = showDecimals && currency.maxFractionDigits > 0 && (currency.minFractionDigits > 0 || cents !== '00')

  return `${exact < 0 ? '-' : ''}${writtenSymbol(currency)}${groupThousands(whole, currency)}${
    hasCents ? currency.decimalSeparator + cents : ''
  }`
}

/** The shortest text that is still the whole amount: "$1,234", and "$1,234.50". */
export const shortAmount = (amount: number, currency: Currency) =>
  AmountFormatter(amount, currency, { showDecimals: clearNoise(amount) % 1 !== 0 })

export const writtenSymbol = ({ symbol, spaceAfterSymbol }: Currency) => (spaceAfterSymbol ? `${symbol} ` : symbol)

export const groupThousands = (digits: string, { thousandsSeparator }: Currency) =>
  digits.replace(/\B(?=(\d{3})+$)/g, thousandsSeparator)

/** Every digit. Only the text form of a huge number has an exponent; all others spare the browser's formatter, which a phone loads for long. */
const plainDigits = (amount: number) =>
  amount < 1e21 ? String(amount) : amount.toLocaleString('en-US', { useGrouping: false })
