import { AmountFormatter } from '../../src/design-system/money/amount-formatter'
import { countryForCode } from '../../src/host-bridge/country'

/** Converts an amount from the sample data to the country's currency, with a rough exchange rate. The sample data is in Mexican pesos. */
export const localAmount = (amount: number, country: string) =>
  roundForCountry(amount * (factors[country] ?? 1), country)

const factors: Readonly<Record<string, number>> = { CO: 200, BR: 0.25 }

/** Converts all amounts in the sample data of a feature to the country's currency. */
export const withLocalAmounts = <Data extends object>(data: Data, country: string): Data =>
  JSON.parse(JSON.stringify(data), (key, value) =>
    amountKeys.has(key) && typeof value === 'number' ? localAmount(value, country) : value,
  )

const amountKeys = new Set(['amount', 'available', 'balance', 'goal'])

export const roundToCents = (amount: number) => Math.round(amount * 100) / 100

export const formatAmount = (amount: number, country: string) =>
  AmountFormatter(roundForCountry(amount, country), countryForCode(country).currency)

/** Formats a share as a percentage with one decimal. 0.022 is "2.2%" in Mexico, and "2,2%" in Colombia. */
export const formatPercent = (share: number, country: string) =>
  share.toLocaleString(country === 'MX' ? 'es-MX' : 'es-CO', { style: 'percent', minimumFractionDigits: 1 })

/** Colombian amounts have no cents. */
const roundForCountry = (amount: number, country: string) =>
  country === 'CO' ? Math.round(amount) : roundToCents(amount)
