import { expect, test } from 'vitest'
import { path, query, url } from './url'

test.each([
  ['a plain value', url`user/${'A1'}?page=${2}`, 'user/A1?page=2'],
  ['typed text', url`pocket?name=${'a/b?c&d=1#e ñ'}`, 'pocket?name=a%2Fb%3Fc%26d%3D1%23e%20%C3%B1'],
  ['a list, item by item', url`pocket?types=${['SAVINGS', 'A,B']}`, 'pocket?types=SAVINGS,A%2CB'],
  ['a text that is a path', url`sdui/${path('cashflow/1/CO/a')}?x=1`, 'sdui/cashflow/1/CO/a?x=1'],
  ['a missing value', url`flow/${undefined}`, 'flow/null'],
  ['a query of what is there', url`user${query({ code: 'A&1', year: undefined, page: 0 })}`, 'user?code=A%261&page=0'],
  ['a query of nothing', url`user${query({ code: undefined })}`, 'user'],
])('puts %s into a path', (_, built, expected) => {
  expect(built).toBe(expected)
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
])('refuses %j, which would lead elsewhere', segment => {
  expect(() => url`sdui/${path(`a/${segment}/admin`)}`).toThrow()
})

test.each(['..', '../cards', '..;'])('refuses typed text that would lead elsewhere: %s', typed => {
  expect(() => url`user/${typed}/cards`).toThrow()
})

test('keeps dots and marks that are only part of a text', () => {
  expect(url`file/${'a..b'}/${path('v1.2/x...;a=..')}/${'1/2 50%; …'}/${'a/../b'}?name=${'../..'}`).toBe(
    'file/a..b/v1.2/x...;a=../1%2F2%2050%25%3B%20%E2%80%A6/a%2F..%2Fb?name=..%2F..',
  )
})
