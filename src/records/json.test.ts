import { expect, test } from 'vitest'
import {
  array,
  equals,
  hashKey,
  integer,
  number,
  numericId,
  parseJson,
  record,
  stringifyJson,
  stringOrNumber,
  unknown,
} from '.'

test.each([
  '{"id":646180157000042138,"others":[-9007199254740993,18446744073709551615,4],"balance":12.5}',
  String.raw`["a",646180157000042138,"b, 646180157000042138, c","\\",646180157000042139,"\",646180157000042138,",""]`,
  JSON.stringify({ result: '{"id":646180157000042138,"name":"\\"A\\", 4"}' }),
  '{"9007199254740993":9007199254740991}',
])('%s is the same after parsing and serializing', text =>
  expect(stringifyJson(Object(parseJson(unknown, text)))).toBe(text),
)

test.each([
  ['646180157000042138', 646180157000042138n],
  ['1234567890123456 ', 1234567890123456],
  ['[\n9007199254740993\n]', [9007199254740993n]],
  ['[0.12345678901234567891,1e20]', [0.12345678901234568, 1e20]],
])('%j is parsed as %s', (text, value) => expect(parseJson(unknown, text)).toEqual(value))

test('a record preserves all digits of an id, and rounds other numbers', () => {
  class Payment extends record('Payment', {
    id: numericId,
    stores: array(numericId).default([]),
    amount: number.default(0),
    priority: integer.default(0),
    approval: stringOrNumber.optional(),
  }) {}
  const text =
    '{"id":646180157000042138,"stores":[646180157000042139],"amount":10000000000000000,"priority":9223372036854775807,"approval":null}'
  const payment = parseJson(Payment, text)
  expect(payment).toMatchObject({ amount: 1e16, priority: 2 ** 63 })
  expect(stringifyJson(payment)).toBe(text)
  expect(stringifyJson(payment.with({ amount: 5 }))).toContain('"amount":5,"priority":9223372036854775807,')
  expect(parseJson(Payment, '{"id":7,"approval":646180157000042138}').approval).toBe('646180157000042138')

  const next = parseJson(Payment, text.replace('42138', '42137'))
  expect(equals(payment, parseJson(Payment, text))).toBe(true)
  expect(equals(payment, next)).toBe(false)
  expect(hashKey(payment)).not.toBe(hashKey(next))
})
