import { boolean, integer, nested, record, string } from '../records'

export class Currency extends record('Currency', {
  code: string,
  symbol: string,
  decimalSeparator: string,
  thousandsSeparator: string,
  minFractionDigits: integer,
  maxFractionDigits: integer,
  spaceAfterSymbol: boolean.default(false),
}) {}

export class Country extends record('Country', {
  /** A two-letter ISO 3166 code, or "USA". */
  code: string,
  currency: nested(Currency),
  /** If true, the cashback home page shows its shortcuts as wide cards. */
  horizontalShortcuts: boolean.default(false),
}) {}

/** Returns Colombia if the code is unknown. */
export const countryForCode = (code: string): Country =>
  countries.find(country => country.code === code) ?? countryForCode('CO')

const countries = [
  country('AR', 'ARS', '$', ',', '.', 2, 2),
  country('BR', 'BRL', 'R$', ',', '.', 2, 2, { horizontalShortcuts: true }),
  country('CL', 'CLP', '$', ',', '.', 0, 2),
  country('CO', 'COP', '$', ',', '.', 0, 2),
  country('CR', 'CRC', '₡', '.', ',', 0, 0),
  country('EC', 'ECS', '$', ',', '.', 2, 2), // not the ISO 4217 code, but the code used by the backend
  country('MX', 'MXN', '$', '.', ',', 2, 2),
  country('PE', 'PEN', 'S/', '.', ',', 2, 2, { spaceAfterSymbol: true }),
  country('UY', 'UYU', '$', ',', '.', 2, 2),
  country('USA', 'USD', 'US$', '.', ',', 2, 2, { spaceAfterSymbol: true }),
]

function country(
  code: string,
  currency: string,
  symbol: string,
  decimalSeparator: string,
  thousandsSeparator: string,
  minFractionDigits: number,
  maxFractionDigits: number,
  { spaceAfterSymbol = false, horizontalShortcuts = false } = {},
) {
  return new Country({
    code,
    currency: new Currency({
      code: currency,
      symbol,
      decimalSeparator,
      thousandsSeparator,
      minFractionDigits,
      maxFractionDigits,
      spaceAfterSymbol,
    }),
    horizontalShortcuts,
  })
}

export const countryCodes = countries.map(({ code }) => code)

/** Used until the host has returned the user's country. */
export const defaultCountry = countryForCode('MX')

/** Returns the table's entry for a country, or the default entry. */
export const countryConfigFor = <T>(table: Readonly<Record<string, T>> & { readonly default: T }, code: string): T =>
  (Object.hasOwn(table, code) ? table[code] : undefined) ?? table.default
