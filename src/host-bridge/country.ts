import { flag, integer, nested, record, text } from '../records'

export class Currency extends record('Currency', {
  code: text,
  symbol: text,
  decimalSeparator: text,
  thousandsSeparator: text,
  /** At 0, a fraction of zeros isn't written. */
  minFractionDigits: integer,
  /** At 0, no fraction is ever written. */
  maxFractionDigits: integer,
  spaceAfterSymbol: flag.or(false),
}) {}

export class Country extends record('Country', {
  /** As the host sends it; it goes into request paths. */
  code: text,
  currency: nested(Currency),
  /** The cashback home lays its shortcuts out in a row. */
  horizontalShortcuts: flag.or(false),
}) {}

/** The country of a code, compared letter for letter; any other text gives Colombia. */
export const countryForCode = (code: string): Country =>
  countries.find(country => country.code === code) ?? countryForCode('CO')

const countries = [
  country('AR', 'ARS', '$', ',', '.', 2, 2),
  country('BR', 'BRL', 'R$', ',', '.', 2, 2, { horizontalShortcuts: true }),
  country('CL', 'CLP', '$', ',', '.', 0, 2),
  country('CO', 'COP', '$', ',', '.', 0, 2),
  country('CR', 'CRC', '₡', '.', ',', 0, 0),
  country('EC', 'ECS', '$', ',', '.', 2, 2), // the backend's own code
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

/** The country when the host can't be asked. */
export const defaultCountry = countryForCode('MX')

/** What differs by country is a table: the entry of exactly this code, else the default. */
export const countryConfigFor = <T>(table: Readonly<Record<string, T>> & { readonly default: T }, code: string): T =>
  (Object.hasOwn(table, code) ? table[code] : undefined) ?? table.default
