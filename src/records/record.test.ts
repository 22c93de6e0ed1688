import { describe, expect, expectTypeOf, test } from 'vitest'
import {
  array,
  boolean,
  dictionary,
  enumeration,
  equals,
  hashKey,
  type InferOutput,
  integer,
  JsonUnionError,
  lazy,
  literal,
  nested,
  number,
  picklist,
  record,
  type Schema,
  string,
  union,
  unknown,
} from '.'

const Status = enumeration('Status', { open: 'OPEN', done: 'D' })

const goalFields = { amount: number, until: string.optional() }
class Goal extends record('Goal', goalFields) {}
class GoalMx extends record('Goal', goalFields) {}

class Pocket extends record('Pocket', {
  id: string,
  accountCode: string.from('account_code'),
  balance: number.default(0),
  goal: nested(Goal).optional(),
  tags: array(string).default([]),
  status: picklist(Status).default('open'),
  extra: dictionary(unknown).optional(),
}) {}

const json = {
  id: '7',
  account_code: 'A1',
  goal: { amount: 50 },
  tags: ['a', 'b'],
  status: 'D',
  extra: { x: [1], y: null },
}

describe('a record', () => {
  test('parses JSON and serializes to the same keys, with null for absent values', () => {
    const pocket = Pocket.parse(json)
    expect(pocket).toMatchObject({ id: '7', accountCode: 'A1', balance: 0, status: 'done' })
    expect(pocket.goal?.until).toBeUndefined()
    expectTypeOf(pocket).toEqualTypeOf<Pocket>()
    expectTypeOf(pocket.status).toEqualTypeOf<'open' | 'done'>()
    expect(JSON.parse(JSON.stringify(pocket))).toEqual({ ...json, balance: 0, goal: { amount: 50, until: null } })
  })

  test.each([
    [{}, 'Pocket.id: expected a string, received undefined'],
    [{ ...json, id: 7 }, 'Pocket.id: expected a string, received a number'],
    [{ ...json, goal: { amount: '50' } }, 'Pocket.goal: Goal.amount: expected a number, received a string'],
    [{ ...json, balance: JSON.parse('1e999') }, 'Pocket.balance: expected a number, received Infinity'],
    [{ ...json, tags: ['a', null] }, 'Pocket.tags: [1]: expected a string, received null'],
    [{ ...json, status: 'x' }, 'Pocket.status: `x` is not one of the supported values: OPEN, D'],
    ['text', 'Pocket: expected an object, received a string'],
  ])('rejects %j with the path and the type of the invalid value', (invalid, message) => {
    expect(() => Pocket.parse(invalid)).toThrow(message)
  })

  test('equals a record of the same class with equal fields, and has the same hash', () => {
    const pocket = Pocket.parse(json)
    const same = Pocket.parse({ ...json, extra: { y: null, x: [1] } })
    expect(pocket.equals(same)).toBe(true)
    expect(pocket.hashCode()).toBe(same.hashCode())
    for (const other of [
      pocket.with({ tags: ['b', 'a'] }),
      pocket.with({ goal: new Goal({ amount: 51 }) }),
      pocket.with({ extra: undefined }),
      undefined,
    ]) {
      expect(pocket.equals(other)).toBe(false)
      expect(hashKey(pocket)).not.toBe(hashKey(other))
    }
    expect(new Goal({ amount: 0 }).equals(new Goal({ amount: -0 }))).toBe(true)
    expect(equals(new Goal({ amount: 1 }), new GoalMx({ amount: 1 }))).toBe(false)
    expect(hashKey(new Goal({ amount: 1 }))).not.toBe(hashKey(new GoalMx({ amount: 1 })))
  })

  test('is formatted with the names and values of its fields', () => {
    expect(String(Pocket.parse(json))).toBe(
      'Pocket(id: 7, accountCode: A1, balance: 0.0, goal: Goal(amount: 50.0, until: null), tags: [a, b], status: Status.done, extra: {x: [1], y: null})',
    )
  })

  test('parses an unknown enumeration value as the fallback, and serializes the original value', () => {
    class Row extends record('Row', { status: picklist(Status.fallback('open')), name: string.default('') }) {}
    class Change extends record('Change', { status: picklist(Status).from('new_status'), name: string }) {}
    const row = Row.parse({ status: 'PAUSED' })
    expect(row.status).toBe('open')
    expect(row.with({ name: 'a' }).toJSON()).toEqual({ status: 'PAUSED', name: 'a' })
    expect(new Change({ ...row, name: 'b' }).toJSON()).toEqual({ new_status: 'PAUSED', name: 'b' })
    expect(row.with({ status: 'done' }).toJSON()).toEqual({ status: 'D', name: '' })
  })

  test('formats array items like single values', () => {
    class Report extends record('Report', { statuses: array(picklist(Status)), amounts: array(number) }) {}
    expect(String(new Report({ statuses: ['open', 'done'], amounts: [1, 2.5] }))).toBe(
      'Report(statuses: [Status.open, Status.done], amounts: [1.0, 2.5])',
    )
  })

  test('has its default values after parsing, copying and construction', () => {
    class Style extends record('Style', { color: string.default('ink'), size: number.optional() }) {}
    const style = Style.parse({ size: 2 })
    expect({ ...style }).toEqual({ color: 'ink', size: 2 })
    expect(style.with({ size: undefined }).equals(new Style())).toBe(true)
  })

  test('can compare a field by reference', () => {
    class Failure extends record('Failure', { cause: unknown.comparedByReference() }) {}
    const cause = { a: 1 }
    expect(new Failure({ cause }).equals(new Failure({ cause }))).toBe(true)
    expect(new Failure({ cause }).equals(new Failure({ cause: { a: 1 } }))).toBe(false)
  })

  test('rejects JSON that is nested too deeply to be rendered', () => {
    let boxSchema: Schema = string
    class Box extends record('Box', { inner: lazy(() => boxSchema).optional() }) {}
    boxSchema = Box
    const boxes = (count: number): object => (count === 0 ? {} : { inner: boxes(count - 1) })
    expect(() => Box.parse(boxes(800))).toThrow('The data is nested too deeply')
    expect(Box.parse(boxes(100)).inner).toBeInstanceOf(Box)
  })

  test('parses 2000 records in less than 50 ms', () => {
    const row = { id: '1', account_code: 'a', balance: 1.5, tags: [], status: 'D', goal: null, extra: null }
    const rows = Array.from({ length: 2000 }, () => row)
    const times = Array.from({ length: 8 }, () => {
      const start = performance.now()
      rows.map(item => Pocket.parse(item))
      return performance.now() - start
    })
    expect(Math.min(...times)).toBeLessThan(50) // a busy machine slows down some of the runs
  })
})

describe('a union', () => {
  class Success extends record('Result', { result: string, resultType: literal('success') }) {}
  class Failed extends record('Result', { message: string, resultType: literal('error') }) {}
  class Plain extends record('Result', { on: boolean, count: integer.default(1) }) {}
  const Result = union('Result', 'resultType', { success: Success, error: Failed, plain: Plain })

  test('parses the variant that its tag selects, and serializes the tag', () => {
    const result: InferOutput<typeof Result> = Result.parse({ resultType: 'success', result: 'a' })
    expect(result).toBeInstanceOf(Success)
    expect(result.equals(new Success({ result: 'a' }))).toBe(true)
    expect(result.equals(new Failed({ message: 'a' }))).toBe(false)
    expect(Result.serialize(new Plain({ on: true }))).toEqual({ resultType: 'plain', on: true, count: 1 })
  })

  test.each([
    [{ resultType: 'other' }, 'Invalid union type "other"!'],
    [{ message: 'no tag' }, 'Invalid union type "null"!'],
    [{ resultType: 'constructor' }, 'Invalid union type "constructor"!'],
  ])('rejects %j', (invalid, message) => {
    expect(() => Result.parse(invalid)).toThrow(
      expect.objectContaining({ constructor: JsonUnionError, key: 'resultType', className: 'Result', message }),
    )
  })
})
