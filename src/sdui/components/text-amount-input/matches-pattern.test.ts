import { expect, test } from 'vitest'
import { matchesPattern } from './matches-pattern'

test.each([
  ['', '', true],
  ['[0-9]', 'calle 5', true],
  ['^[^0-9]*$', 'calle 5', false],
  ['^[\\w.]+@\\w+\\.\\w+$', 'ana.ruiz@correo.mx', true],
  ['^[\\w.]+@\\w+\\.\\w+$', 'ana.ruiz@correo', false],
  ['^(?i)abc$', 'xyz', true], // invalid in JavaScript
  ['[', 'x', true],
])('matchesPattern(%j, %j) returns %s', (pattern, text, matches) => expect(matchesPattern(pattern, text)).toBe(matches))

test('a pattern that would run for minutes is aborted, and matches', () => {
  const start = performance.now()
  for (const text of [`${'a'.repeat(60)}!`, `${'a'.repeat(99)}1`]) expect(matchesPattern('^(a+)+$', text)).toBe(true)
  expect(performance.now() - start).toBeLessThan(2000)
  expect(matchesPattern('^(a+)+$', 'aab')).toBe(false)
})
