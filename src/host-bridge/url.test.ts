import { expect, test } from 'vitest'
import { query, rawPath, url } from './url'

test.each([
  ['a value', url`user/${'A1'}?page=${2}`, 'user/A1?page=2'],
  ['reserved characters', url`pocket?name=${'a/b?c&d=1#e ñ'}`, 'pocket?name=a%2Fb%3Fc%26d%3D1%23e%20%C3%B1'],
  ['an array', url`pocket?types=${['SAVINGS', 'A,B']}`, 'pocket?types=SAVINGS,A%2CB'],
  ['a raw path', url`sdui/${rawPath('cashflow/1/CO/a')}?x=1`, 'sdui/cashflow/1/CO/a?x=1'],
  ['undefined', url`flow/${undefined}`, 'flow/null'],
  [
    'a query without its undefined values',
    url`user${query({ code: 'A&1', year: undefined, page: 0 })}`,
    'user?code=A%261&page=0',
  ],
  ['an empty query', url`user${query({ code: undefined })}`, 'user'],
])('builds a path with %s', (_, path, expected) => {
  expect(path).toBe(expected)
})

test.each([
  ...['..', '.', '%2e%2E', '.%2e', '.\t.', '.\n.', '..\\..', '..;', '..;v=1', '..%3Bv', '..%3F', '..%00'],
  ...[
    '..%2Fb',
    'b%2f..',
    'b%2F..%2f..%2Fc',
    '..%5Cb',
    '%252e%252e',
    '..%252F',
    '%25252e.',
    '%%32%65.',
    `%${'25'.repeat(99)}2e.`,
  ],
])('rejects a raw path with the segment %j', segment => {
  expect(() => url`sdui/${rawPath(`a/${segment}/admin`)}`).toThrow()
})

test.each(['..', '../cards', '..;'])('rejects the value %j', value => {
  expect(() => url`user/${value}/cards`).toThrow()
})

test('accepts dots and semicolons that don’t cause a path traversal', () => {
  expect(url`file/${'a..b'}/${rawPath('v1.2/x...;a=..')}/${'1/2 50%; …'}/${'a/../b'}?name=${'../..'}`).toBe(
    'file/a..b/v1.2/x...;a=../1%2F2%2050%25%3B%20%E2%80%A6/a%2F..%2Fb?name=..%2F..',
  )
})
