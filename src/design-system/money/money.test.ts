import { describe, expect, it, test } from 'vitest'
import { countryForCode } from '../../host-bridge/country'
import type { EditedText } from '../fields/formatted-input'
import { AmountFormatter } from './amount-formatter'
import { AmountInputFormatter } from './amount-input-formatter'
import { parseAmount } from './parse-amount'
import { isMultipleOf, roundFloat } from './round-float'

const currencyOf = (code: string) => countryForCode(code).currency

describe('formats amounts in the currency of', () => {
  const written = {
    AR: ['$1.234,50', '$1.000,00', '-$1.234,56', '$0,00', '$9.876.543'],
    BR: ['R$1.234,50', 'R$1.000,00', '-R$1.234,56', 'R$0,00', 'R$9.876.543'],
    CL: ['$1.234,50', '$1.000', '-$1.234,56', '$0', '$9.876.543'],
    CO: ['$1.234,50', '$1.000', '-$1.234,56', '$0', '$9.876.543'],
    CR: ['₡1,234', '₡1,000', '-₡1,234', '₡0', '₡9,876,543'],
    EC: ['$1.234,50', '$1.000,00', '-$1.234,56', '$0,00', '$9.876.543'],
    MX: ['$1,234.50', '$1,000.00', '-$1,234.56', '$0.00', '$9,876,543'],
    PE: ['S/ 1,234.50', 'S/ 1,000.00', '-S/ 1,234.56', 'S/ 0.00', 'S/ 9,876,543'],
    UY: ['$1.234,50', '$1.000,00', '-$1.234,56', '$0,00', '$9.876.543'],
    USA: ['US$ 1,234.50', 'US$ 1,000.00', '-US$ 1,234.56', 'US$ 0.00', 'US$ 9,876,543'],
  }
  test.each(Object.entries(written))('%s', (code, texts) => {
    const currency = currencyOf(code)
    expect([
      ...[1234.5, 1000, -1234.567, -0].map(amount => AmountFormatter(amount, currency)),
      AmountFormatter(9876543.21, currency, { showDecimals: false }),
    ]).toEqual(texts)
  })
})

test.each([
  ['cuts off decimals', 2 / 3, '$0.66'],
  ['cuts off decimals', 1.005, '$1.00'],
  ['cuts off decimals', 999.999, '$999.99'],
  ['removes floating-point errors', 4.1 - 3, '$1.10'],
  ['removes floating-point errors', 0.1 + 0.2, '$0.30'],
  ['removes floating-point errors', 3 - 2.9 - 0.1, '$0.00'],
  ['removes floating-point errors', 0.1 * 3 - 0.3 - 1e-17, '$0.00'],
  ['shows all digits', 123456789012.34, '$123,456,789,012.34'],
  ['shows all digits', 1e21, '$1,000,000,000,000,000,000,000.00'],
])('%s when it formats %d', (_, amount, text) => {
  expect(AmountFormatter(amount, currencyOf('MX'))).toBe(text)
})

test.each([
  [0.1, 0.3, true],
  [0.05, 1.15, true],
  [0.1, 0.35, false],
  [50, 150, true],
  [50, 120, false],
  [50, 150.5, false],
  [0, 12.34, true],
])('with a step of %d, %d is a valid amount: %s', (step, amount, isValid) => {
  expect(isMultipleOf(step, amount)).toBe(isValid)
})

test('removes floating-point errors from sums', () => {
  expect(roundFloat(0.1 + 0.2)).toBe(0.3)
  expect(roundFloat(100 - 99.9)).toBe(0.1)
})

test.each([
  ['MX', '$1,234.50', 1234.5],
  ['MX', '-$10', -10],
  ['MX', '$-10', -10],
  ['MX', '$', 0],
  ['MX', '-', 0],
  ['CO', '$1.234,5', 1234.5],
  ['BR', 'R$1.234.567,89', 1234567.89],
  ['USA', 'US$ 1,234.56', 1234.56],
  ['PE', 'S/ 0.05', 0.05],
  ['CR', '₡12,000', 12000],
])('in %s, parses %s as %d', (code, text, amount) => {
  expect(parseAmount(text, currencyOf(code))).toBe(amount)
})

describe('typing an amount', () => {
  /** Types keys at the caret, which is shown as "|". The key "<" is Backspace. */
  function type(code: string, keys: string, start = '|') {
    let field: EditedText = { text: start.replace('|', ''), caret: start.indexOf('|') }
    for (const key of keys) {
      const before = field.text.slice(0, field.caret)
      const textBeforeCaret = key === '<' ? before.slice(0, -1) : before + key
      const caret = textBeforeCaret.length
      field = AmountInputFormatter(currencyOf(code), {
        text: textBeforeCaret + field.text.slice(field.caret),
        caret,
        start: key === '<' ? caret : caret - 1,
        previous: field,
      })
    }
    return `${field.text.slice(0, field.caret)}|${field.text.slice(field.caret)}`
  }

  test.each([
    ['AR', '1234567,89', '$1.234.567,89|'],
    ['BR', '1234567,89', 'R$1.234.567,89|'],
    ['CL', '1234567,89', '$1.234.567,89|'],
    ['CO', '1234567,89', '$1.234.567,89|'],
    ['CR', '1234567.89', '₡1,234,567|'],
    ['EC', '1234567,89', '$1.234.567,89|'],
    ['MX', '1234567.89', '$1,234,567.89|'],
    ['PE', '1234567.89', 'S/ 1,234,567.89|'],
    ['UY', '1234567,89', '$1.234.567,89|'],
    ['USA', '1234567.89', 'US$ 1,234,567.89|'],
  ])('in %s, formats the keys %s as %s', (code, keys, text) => {
    expect(type(code, keys)).toBe(text)
  })

  test.each([
    ['adds a zero before a decimal separator', 'MX', '|', '.5', '$0.5|'],
    ['accepts the decimal separator of other countries', 'BR', '|', '12.50', 'R$12,50|'],
    ['accepts the decimal separator of other countries', 'MX', '|', '12,5', '$12.5|'],
    ['accepts typed thousands separators', 'CO', '|', '1.250.000', '$1.250.000|'],
    ['accepts typed thousands separators', 'MX', '|', '1,250.50', '$1,250.50|'],
    ['accepts typed thousands separators', 'CR', '|', '12,500', '₡12,500|'],
    ['accepts typed thousands separators', 'CR', '|', '1.500.000', '₡1,500,000|'],
    ['deletes the last visible digit after ignored decimals', 'CR', '|', '12.5<', '₡1|'],
    ['adds more digits after typed thousands separators', 'CO', '|', '1.2500', '$12.500|'],
    ['deletes the last digit after typed thousands separators', 'CO', '|', '1.250.000<', '$125.000|'],
    ['accepts a typed thousands separator after a correction', 'CO', '|', '1.26<50', '$1.250|'],
    ['ignores a third decimal that is inserted later', 'BR', 'R$12,5|0', '7', 'R$12,5|0'],
    ['ignores a thousands separator that would be ambiguous', 'CO', '|', '0.125', '$0,12|'],
    ['ignores a third decimal', 'MX', '|', '1.239', '$1.23|'],
    ['ignores a second decimal separator', 'MX', '|', '1.2.3', '$1.23|'],
    ['ignores letters', 'MX', '|', '1a2', '$12|'],
    ['ignores the second decimal of 0.00', 'MX', '|', '0.00', '$0.0|'],
    ['accepts five cents', 'MX', '|', '0.05', '$0.05|'],
    ['removes leading zeros', 'MX', '|', '007', '$7|'],
    ['accepts at most 21 digits', 'MX', '|', '1234567890123456789012', '$123,456,789,012,345,678,901|'],
    ['removes the symbol together with the last digit', 'USA', 'US$ 1|', '<', '|'],
    ['accepts a minus at any position', 'MX', '$12|', '-3', '-$123|'],
    ['removes the minus', 'MX', '-|$12', '<', '$|12'],
    ['inserts digits at the caret', 'MX', '$1|,234.50', '99', '$199|,234.50'],
    ['moves the thousands separator when digits are inserted', 'MX', '$12|3', '45', '$12,45|3'],
    ['deletes a digit in the middle', 'CO', '$12.3|45,6', '<', '$1.2|45,6'],
    ['moves the caret over a thousands separator instead of deleting it', 'MX', '$1,|234', '<<', '$|234'],
    ['keeps the cents when the whole digits are replaced', 'MX', '$1|.00', '<5', '$5|.00'],
    ['moves the caret over the decimal separator instead of deleting it', 'MX', '$12.|50', '<', '$12|.50'],
    ['replaces the zero that remains after a deletion', 'CO', '$3.04|0.000', '<<<200000', '$200.000|'],
    ['replaces a zero after the caret', 'CO', '$|0', '25', '$25|'],
    ['replaces a zero after the caret', 'BR', 'R$|0,50', '7', 'R$7|,50'],
    ['inserts a digit after the symbol if the caret is before it', 'MX', '|$123', '9', '$9|,123'],
    ['inserts a digit after the symbol if the caret is inside it', 'USA', 'US|$ 123', '9', 'US$ 9|,123'],
    ['deletes from the end if only the symbol is before the caret', 'USA', 'US$| 123', '<', 'US$ 12|'],
    ['deletes from the end if only the symbol is before the caret', 'MX', '$12|.56', '<<<<<<<9', '$9|'],
    ['deletes a single digit in the middle of the cents', 'BR', 'R$1,5|6', '<', 'R$1,|6'],
  ])('%s (%s: %s + %s)', (_, code, start, keys, result) => {
    expect(type(code, keys, start)).toBe(result)
  })

  it.each([
    ['USA', 'US$ 1,234.56', 'US$ 1,234.56'],
    ['MX', 'Total: MXN $ 1,234.5', '$1,234.5'],
    ['BR', 'R$\u00a01.234,56', 'R$1.234,56'],
    ['BR', '1234.56', 'R$1.234,56'],
    ['BR', '1,234.5', 'R$1.234,5'],
    ['BR', '1.234', 'R$1.234'],
    ['MX', '1.234,56', '$1,234.56'],
    ['MX', '1.234.567', '$1,234,567'],
    ['MX', 'Me debes $15.00.', '$15.00'],
    ['BR', 'São R$ 10,50.', 'R$10,50'],
    ['PE', 'S/.15', 'S/ 15'],
    ['MX', 'Luz - $.50', '$0.50'],
    ['MX', '-$60', '-$60'],
    ['CR', '1234,56', '₡1,234'],
    ['MX', '12 pesos', '$12'],
    ['MX', '$1,500.00 M.N.', '$1,500.00'],
    ['CO', '$50.000 M/cte.', '$50.000'],
    ['CO', '1\u00a0500\u00a0000', '$1.500.000'],
    ['CO', "1'500.000", '$1.500.000'],
    ['CO', 'Son $50 mil pesos', '$7'],
    ['CO', '5k', '$7'],
    ['CO', '50 mil.Gracias', '$7'],
    ['CL', '15 lucas', '$7'],
    ['BR', '2 milhões', '$7'],
    ['MX', 'mil 500', '$7'],
    ['MX', '50 centavos', '$7'],
    ['MX', '1.500', '$7'],
    ['MX', '$15 o $20', '$7'],
    ['MX', 'mañana', '$7'],
    ['MX', '1e5', '$7'],
    ['MX', '12345678901234567890123', '$7'],
  ])('in %s, pasting "%s" over $7 results in %s', (code, pasted, text) => {
    const caret = pasted.length
    const previous = { text: '$7', caret: 2 }
    const result = AmountInputFormatter(currencyOf(code), { text: pasted, caret, start: 0, previous })
    expect(result).toMatchObject({ text, caret: text.length })
  })
})
