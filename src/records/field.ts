import type { Enumeration } from './enumeration'
import { addToPath, ValidationError } from './validation-error'

/** One member of a record: its kind of value, its wire key, and what an absent key gives. */
export class Field<T, Omittable extends boolean = false> {
  constructor(
    readonly codec: Codec<unknown>,
    readonly options: FieldOptions = {},
  ) {}

  /** Only for the compiler. */
  declare readonly type: T
  declare readonly input: Omittable extends true ? 'omittable' : 'required'

  /** Reads one value by itself: the reply of a backend that gives a list. */
  parse(json: unknown): T {
    return this.codec.parse(json) as T // a kind gives its own values
  }

  /** The key in JSON, where it isn't the member's own name. */
  from(key: string): Field<T, Omittable> {
    return new Field(this.codec, { ...this.options, key })
  }

  /** The value of an absent key. */
  default(fallback: T): Field<T, true> {
    return new Field(this.codec, { ...this.options, omittable: true, fallback })
  }

  optional(): Field<T | undefined, true> {
    return new Field(this.codec, { ...this.options, omittable: true })
  }

  /** Equal only when it is the very same object. */
  comparedByReference(): Field<T, Omittable> {
    return new Field(this.codec, { ...this.options, comparison: 'identity' })
  }

  /** The name in the record's text form, where it isn't the member's own. */
  label(label: string): Field<T, Omittable> {
    return new Field(this.codec, { ...this.options, label })
  }

  get key() {
    return this.options.key
  }
  get omittable() {
    return this.options.omittable ?? false
  }
  get fallback() {
    return this.options.fallback
  }
}

interface FieldOptions {
  readonly key?: string
  readonly omittable?: boolean
  readonly fallback?: unknown
  readonly label?: string
  readonly comparison?: 'identity' | 'none'
}

export type FieldOutput<F> = F extends Field<infer T, boolean> ? T : never
export type FieldInput<F> = F extends { readonly input: infer I } ? I : never

/** How one kind of value is read, written and printed. */
export interface Codec<T> {
  /** For the error text: "a number". */
  readonly expected: string
  parse(json: unknown): T
  /** Only for values that JSON can't write as they are. */
  serialize?(value: T): unknown
  format?(value: T): string
  missingMessage?(): string
  /** Whether something in code is such a value. */
  is(value: unknown): boolean
  /** Whether code gets another value than the JSON has. The record keeps that as well, and writes it back. */
  isLossy?(json: unknown): boolean
}

/** Records and unions read themselves; a writer is needed only where `toJSON` isn't enough. */
export interface Schema {
  parse(json: unknown): unknown
  serialize?(value: never): unknown
  readonly variants?: Readonly<Record<string, Schema>>
}
/** What a record class, or anything else that reads, gives. */
export type InferOutput<R> = R extends abstract new (
  ...values: never[]
) => infer Instance
  ? Instance
  : R extends { parse(json: unknown): infer Value }
    ? Value
    : never

const kindOf = <T>(kind: Codec<T>) => new Field<T>(kind as Codec<unknown>) // a field gives its kind only its own values
const plain = <T>(expected: string, matches: (json: unknown) => boolean) => ({
  expected,
  parse(json: unknown) {
    if (!matches(json)) throw new ValidationError(expected, json)
    return json as T // just checked
  },
  is: matches,
})

export const string = kindOf(plain<string>('a text', json => typeof json === 'string'))
/** A text for people, which some write as a number. */
export const stringOrNumber = kindOf<string>({
  ...plain('a text', json => typeof json === 'string'),
  parse: json =>
    typeof json === 'bigint' || (typeof json === 'number' && Math.abs(json) <= Number.MAX_SAFE_INTEGER)
      ? String(json)
      : (string.codec.parse(json) as string),
})
export const boolean = kindOf(plain<boolean>('true or false', json => typeof json === 'boolean'))

/** A number that names something. One with more digits than a number keeps is a bigint; `===` compares both. */
export const numericId = kindOf(
  plain<NumericId>('a whole number', json => typeof json === 'bigint' || Number.isInteger(json)),
)
export type NumericId = number | bigint

/** To calculate with: one with too many digits is the nearest number, and goes out as it came. */
const quantity = (kind: Codec<number>): Codec<number> => ({
  ...kind,
  parse: json => kind.parse(typeof json === 'bigint' ? Number(json) : json),
  isLossy: json => typeof json === 'bigint',
})
/** A whole number that counts or measures. What names something is an `idNumber`. */
export const integer = kindOf(quantity(plain('a whole number', Number.isInteger)))
/** A number whose text form always has a fraction: 15.0. */
export const number = kindOf({ ...quantity(plain('a number', Number.isFinite)), format: formatDecimal })
export function formatDecimal(value: number) {
  return Number.isInteger(value) ? value.toFixed(1) : String(value)
}

/** Any JSON value. A member that is null counts as absent; inside a list or map null stands. */
export const unknown = kindOf<unknown>({ expected: 'a value', parse: json => json, is: () => true })

export const nested = <R extends Schema>(readable: R) => lazy<InferOutput<R>>(() => readable)

/** For a record that holds itself: what it names is looked up when it is first read. */
export const lazy = <T>(readable: () => Schema) =>
  kindOf<T>({
    expected: 'an object',
    parse(json) {
      if (depth === deepest) throw new RangeError('The data lies too deep')
      depth++
      try {
        return readable().parse(json) as T // a readable gives its own values
      } finally {
        depth--
      }
    },
    serialize: value => readable().serialize?.(value as never) ?? (value as { toJSON?(): unknown }).toJSON?.() ?? value,
    is: value => is(readable(), value),
  })

/** Ten times what a screen needs. To draw what lies some hundreds deep takes more stack than there is, and React never recovers. */
const deepest = 128
let depth = 0

/** Whether something in code is what a record class, a union or a field gives. */
export function is(readable: Schema, value: unknown): boolean {
  if (typeof readable === 'function') return value instanceof readable
  if (readable instanceof Field) return readable.codec.is(value)
  return Object.values(readable.variants ?? {}).some(variant => is(variant, value))
}

export const picklist = <Member extends string>(enumeration: Enumeration<Member>) =>
  kindOf<Member>({
    expected: 'a text',
    parse: json => enumeration.parse(json),
    serialize: member => enumeration.serialize(member),
    format: member => enumeration.format(member),
    missingMessage: () => `A value must be provided. Supported values: ${enumeration.jsonValues.join(', ')}`,
    is: value => enumeration.members.some(member => member === value),
    isLossy: json => enumeration.find(String(json)) === undefined,
  })

export function array<T>(of: Field<T>) {
  const { codec } = of
  return kindOf<readonly T[]>({
    expected: 'a list',
    parse(json) {
      if (!Array.isArray(json)) throw new ValidationError('a list', json)
      const items: T[] = []
      try {
        for (const item of json) items.push(codec.parse(item) as T) // the kind of T
      } catch (error) {
        throw addToPath(`[${items.length}]`, error)
      }
      return items
    },
    serialize: codec.serialize && (values => values.map(value => codec.serialize?.(value))),
    format: codec.format && (values => `[${values.map(value => codec.format?.(value)).join(', ')}]`),
    is: value => Array.isArray(value) && value.every(item => codec.is(item)),
  })
}

export function dictionary<T>(of: Field<T>) {
  const { codec } = of
  return kindOf<Readonly<Record<string, T>>>({
    expected: 'an object',
    parse(json) {
      if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new ValidationError('an object', json)
      const values = { ...json } as Record<string, T> // until each is read
      let place = ''
      try {
        for (place of Object.keys(values)) values[place] = codec.parse(values[place]) as T // the kind of T
      } catch (error) {
        throw addToPath(place, error)
      }
      return values
    },
    serialize: codec.serialize && (values => mapValues(values, value => codec.serialize?.(value))),
    is: value => typeof value === 'object' && value !== null && Object.values(value).every(item => codec.is(item)),
  })
}

/** The tag that a union's variant keeps and writes back; it never takes part in a comparison. */
export const literal = <const Tag extends string>(value: Tag) =>
  new Field<Tag, true>(string.codec, { omittable: true, fallback: value, comparison: 'none' })

const mapValues = <A, B>(values: Readonly<Record<string, A>>, change: (value: A) => B) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, change(value)]))
