import { expect, test } from 'vitest'
import { countryForCode } from './country'

test.each([
  ['MX', 'MX', 'MXN'],
  ['USA', 'USA', 'USD'],
  ['US', 'CO', 'COP'],
  ['mx', 'CO', 'COP'],
  ['null', 'CO', 'COP'],
  ['EC', 'EC', 'ECS'],
])('countryForCode("%s") returns %s with the currency %s', (code, country, currency) => {
  const found = countryForCode(code)
  expect([found.code, found.currency.code]).toEqual([country, currency])
})
