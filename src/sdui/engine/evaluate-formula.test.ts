import { expect, test } from 'vitest'
import { evaluateFormula } from './evaluate-formula'

const fields: Record<string, { value: unknown; invalid: boolean }> = {
  amount: { value: 200, invalid: false },
  debt: { value: -50, invalid: false },
  typed: { value: '2 + 3', invalid: false },
  digits: { value: '12.5', invalid: false },
  empty: { value: '', invalid: false },
  late: { value: 7, invalid: true },
  'address.number': { value: 4, invalid: false },
}
const lookup = (path: string) => fields[path] ?? { value: undefined, invalid: true }

test.each([
  ['{amount} * 1.16', 232],
  ['{amount} - {debt} ^ 2 / 10', -50],
  ['-({amount} + {address.number})', -204],
  ['{digits} * 2 + {empty}', 25],
  ['sqrt({amount} * 2)', 20],
  ['max({amount}, 300, 250) + ln(exp(2))', 302],
  ['{amount} + {late}', 0],
  ['{amount} + {unknown}', 0],
])('%s is evaluated to %d', (formula, result) => expect(evaluateFormula(formula, lookup)).toBeCloseTo(result))

test.each(['{typed} * 2', '{amount} / 0', '{amount} *', 'fetch("a")', 'log(8, 2) < 9', 'round({amount}, 2)'])(
  '%s throws, because it has no valid result',
  formula => expect(() => evaluateFormula(formula, lookup)).toThrow(),
)
