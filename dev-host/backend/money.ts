import { AmountFormatter } from '../../src/design-system/money/amount-formatter'
import { countryForCode } from '../../src/host-bridge/country'

/** The samples have Mexican amounts. This is such an amount as people in another country would have it. */
export const localAmount = (amount: number, country: string) =>
  roundForCountry(amount * (factors[country] ?? 1), country)

const factors: Readonly<Record<string, number>> = { CO: 200, BR: 0.25 }

/** The same for all amounts in the data of a feature. */
export const withLocalAmounts = <Data extends object>(data: Data, country: string): Data =>
  JSON.parse(JSON.stringify(data), (key, value) =>
    amountKeys.has(key) && typeof value === 'number' ? localAmount(value, country) : value,
  )

const amountKeys = new Set(['amount', 'available', 'balance', 'goal'])

export const roundToCents = (amount: number) => Math.round(amount * 100) / 100

export const formatAmount = (amount: number, country: string) =>
  AmountFormatter(roundForCountry(amount, country), countryForCode(country).currency)

/** Colombians don't pay in cents. */
const roundForCountry = (amount: number, country: string) =>
  country === 'CO' ? Math.round(amount) : roundToCents(amount)
