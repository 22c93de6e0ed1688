import { boolean, integer, nested, record, string } from '../records'

export class Currency extends record('Currency', {
  code: string,
  symbol: string,
  decimalSeparator: string,
  thousandsSeparator: string,
  /** With 0, whole amounts are shown without decimals. */
  minFractionDigits: integer,
  /** With 0, decimals are never shown. */
  maxFractionDigits: integer,
  spaceAfterSymbol: boolean.default(false),
}) {}

export class Country extends record('Country', {
  /** The code that the host sends and request paths contain, not always ISO 3166. */
  code: string,
  currency: nested(Currency),
  /** Lays out the shortcuts of the cashback home in a row. */
  horizontalShortcuts: boolean.default(false),
}) {}

/** Case-sensitive. Unknown codes give Colombia. */
export const countryForCode = (code: string): Country =>
  countries.find(country => country.code === code) ?? countryForCode('CO')

const countries = [
  country('AR', 'ARS', '$', ',', '.', 2, 2),
  country('BR', 'BRL', 'R$', ',', '.', 2, 2, { horizontalShortcuts: true }),
  country('CL', 'CLP', '$', ',', '.', 0, 2),
  country('CO', 'COP', '$', ',', '.', 0, 2),
  country('CR', 'CRC', '₡', '.', ',', 0, 0),
  country('EC', 'ECS', '$', ',', '.', 2, 2), // not an ISO 4217 code for Ecuador, but what the backend uses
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

/** Used until the host has returned a country. */
export const defaultCountry = countryForCode('MX')

/** Returns the country's entry of a table, or the default. */
export const countryConfigFor = <T>(table: Readonly<Record<string, T>> & { readonly default: T }, code: string): T =>
  (Object.hasOwn(table, code) ? table[code] : undefined) ?? table.default
