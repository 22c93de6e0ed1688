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

test.each(['..', '.', '%2e%2E', '.%2e', '.\t.', '.\n.', '..\\..'])(
  'refuses %j, which would lead elsewhere',
  segment => {
    expect(() => url`sdui/${path(`a/${segment}/admin`)}`).toThrow()
  },
)

test('encodes typed text, but can’t encode points', () => {
  expect(url`user/${'../cards'}`).toBe('user/..%2Fcards')
  expect(() => url`user/${'..'}/cards`).toThrow()
})

test('keeps dots that are only part of a text', () => {
  expect(url`file/${'a..b'}/${path('v1.2/x...')}?name=${'..'}`).toBe('file/a..b/v1.2/x...?name=..')
})
