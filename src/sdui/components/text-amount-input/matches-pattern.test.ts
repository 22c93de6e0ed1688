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

test.each([
  ['^(a+)+$', `${'a'.repeat(99)}1`],
  ['^(?=[\\w.@]+$)([a-z0-9]+\\.?)+@[a-z]+$', `${'a'.repeat(30)}..@x`], // the lookahead rejects most texts
  ['^((((((a*)*)*)*)*)*)*b', 'a'.repeat(9)], // slow from the first characters
  ['^([^0-9]+ ?)+$', `${'a'.repeat(30)}1`], // only slow with this ending
])('the pattern %s, which would freeze the page, is aborted and matches', (pattern, text) => {
  const start = performance.now()
  expect(matchesPattern(pattern, text)).toBe(true)
  expect(performance.now() - start).toBeLessThan(2000)
})

test('a slow pattern still rejects short texts', () => {
  expect(matchesPattern('^(a+)+$', `${'a'.repeat(60)}!`)).toBe(true)
  expect(matchesPattern('^(a+)+$', 'aab')).toBe(false)
})
