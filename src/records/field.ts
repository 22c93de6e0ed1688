import type { Enumeration } from './enumeration'
import { Mismatch, seenFrom } from './mismatch'

/** One member of a record: its kind of value, its wire key, and what an absent key gives. */
export class Field<T, Omittable extends boolean = false> {
  constructor(
    readonly kind: Kind<unknown>,
    readonly options: FieldOptions = {},
  ) {}

  /** Only for the compiler. */
  declare readonly type: T
  declare readonly input: Omittable extends true ? 'omittable' : 'required'

  /** Reads one value by itself: the reply of a backend that gives a list. */
  read(json: unknown): T {
    return this.kind.read(json) as T // a kind gives its own values
  }

  /** The key in JSON, where it isn't the member's own name. */
  from(key: string): Field<T, Omittable> {
    return new Field(this.kind, { ...this.options, key })
  }

  /** The value of an absent key. */
  or(fallback: T): Field<T, true> {
    return new Field(this.kind, { ...this.options, omittable: true, fallback })
  }

  optional(): Field<T | undefined, true> {
    return new Field(this.kind, { ...this.options, omittable: true })
  }

  /** Equal only when it is the very same object. */
  byIdentity(): Field<T, Omittable> {
    return new Field(this.kind, { ...this.options, comparison: 'identity' })
  }

  /** The name in the record's text form, where it isn't the member's own. */
  printedAs(label: string): Field<T, Omittable> {
    return new Field(this.kind, { ...this.options, label })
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

export type FieldValue<F> = F extends Field<infer T, boolean> ? T : never
export type FieldInput<F> = F extends { readonly input: infer I } ? I : never

/** How one kind of value is read, written and printed. */
export interface Kind<T> {
  /** For the error text: "a number". */
  readonly expected: string
  read(json: unknown): T
  /** Only for values that JSON can't write as they are. */
  write?(value: T): unknown
  print?(value: T): string
  whenMissing?(): string
  /** Whether something in code is such a value. */
  holds(value: unknown): boolean
  /** Whether code gets another value than the JSON has. The record keeps that as well, and writes it back. */
  readsAsAnother?(json: unknown): boolean
}

/** Records and unions read themselves; a writer is needed only where `toJSON` isn't enough. */
export interface Readable {
  read(json: unknown): unknown
  write?(value: never): unknown
  readonly variants?: Readonly<Record<string, Readable>>
}
/** What a record class, or anything else that reads, gives. */
export type ReadBy<R> = R extends abstract new (
  ...values: never[]
) => infer Instance
  ? Instance
  : R extends { read(json: unknown): infer Value }
    ? Value
    : never

const kindOf = <T>(kind: Kind<T>) => new Field<T>(kind as Kind<unknown>) // a field gives its kind only its own values
const plain = <T>(expected: string, matches: (json: unknown) => boolean) => ({
  expected,
  read(json: unknown) {
    if (!matches(json)) throw new Mismatch(expected, json)
    return json as T // just checked
  },
  holds: matches,
})

export const text = kindOf(plain<string>('a text', json => typeof json === 'string'))
/** A text for people, which some write as a number. */
export const textOrNumber = kindOf<string>({
  ...plain('a text', json => typeof json === 'string'),
  read: json =>
    typeof json === 'bigint' || (typeof json === 'number' && Math.abs(json) <= Number.MAX_SAFE_INTEGER)
      ? String(json)
      : (text.kind.read(json) as string),
})
export const flag = kindOf(plain<boolean>('true or false', json => typeof json === 'boolean'))

/** A number that names something. One with more digits than a number keeps is a bigint; `===` compares both. */
export const idNumber = kindOf(
  plain<IdNumber>('a whole number', json => typeof json === 'bigint' || Number.isInteger(json)),
)
export type IdNumber = number | bigint

/** To calculate with: one with too many digits is the nearest number, and goes out as it came. */
const quantity = (kind: Kind<number>): Kind<number> => ({
  ...kind,
  read: json => kind.read(typeof json === 'bigint' ? Number(json) : json),
  readsAsAnother: json => typeof json === 'bigint',
})
/** A whole number that counts or measures. What names something is an `idNumber`. */
export const integer = kindOf(quantity(plain('a whole number', Number.isInteger)))
/** A number whose text form always has a fraction: 15.0. */
export const real = kindOf({ ...quantity(plain('a number', Number.isFinite)), print: realText })
export function realText(value: number) {
  return Number.isInteger(value) ? value.toFixed(1) : String(value)
}

/** Any JSON value. A member that is null counts as absent; inside a list or map null stands. */
export const anything = kindOf<unknown>({ expected: 'a value', read: json => json, holds: () => true })

export const nested = <R extends Readable>(readable: R) => later<ReadBy<R>>(() => readable)

/** For a record that holds itself: what it names is looked up when it is first read. */
export const later = <T>(readable: () => Readable) =>
  kindOf<T>({
    expected: 'an object',
    read(json) {
      if (depth === deepest) throw new RangeError('The data lies too deep')
      depth++
      try {
        return readable().read(json) as T // a readable gives its own values
      } finally {
        depth--
      }
    },
    write: value => readable().write?.(value as never) ?? (value as { toJSON?(): unknown }).toJSON?.() ?? value,
    holds: value => holds(readable(), value),
  })

/** Ten times what a screen needs. To draw what lies some hundreds deep takes more stack than there is, and React never recovers. */
const deepest = 128
let depth = 0

/** Whether something in code is what a record class, a union or a field gives. */
export function holds(readable: Readable, value: unknown): boolean {
  if (typeof readable === 'function') return value instanceof readable
  if (readable instanceof Field) return readable.kind.holds(value)
  return Object.values(readable.variants ?? {}).some(variant => holds(variant, value))
}

export const oneOf = <Member extends string>(enumeration: Enumeration<Member>) =>
  kindOf<Member>({
    expected: 'a text',
    read: json => enumeration.read(json),
    write: member => enumeration.wireOf(member),
    print: member => enumeration.textOf(member),
    whenMissing: () => `A value must be provided. Supported values: ${enumeration.wires.join(', ')}`,
    holds: value => enumeration.members.some(member => member === value),
    readsAsAnother: json => enumeration.find(String(json)) === undefined,
  })

export function list<T>(of: Field<T>) {
  const { kind } = of
  return kindOf<readonly T[]>({
    expected: 'a list',
    read(json) {
      if (!Array.isArray(json)) throw new Mismatch('a list', json)
      const items: T[] = []
      try {
        for (const item of json) items.push(kind.read(item) as T) // the kind of T
      } catch (error) {
        throw seenFrom(`[${items.length}]`, error)
      }
      return items
    },
    write: kind.write && (values => values.map(value => kind.write?.(value))),
    print: kind.print && (values => `[${values.map(value => kind.print?.(value)).join(', ')}]`),
    holds: value => Array.isArray(value) && value.every(item => kind.holds(item)),
  })
}

export function map<T>(of: Field<T>) {
  const { kind } = of
  return kindOf<Readonly<Record<string, T>>>({
    expected: 'an object',
    read(json) {
      if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new Mismatch('an object', json)
      const values = { ...json } as Record<string, T> // until each is read
      let place = ''
      try {
        for (place of Object.keys(values)) values[place] = kind.read(values[place]) as T // the kind of T
      } catch (error) {
        throw seenFrom(place, error)
      }
      return values
    },
    write: kind.write && (values => mapValues(values, value => kind.write?.(value))),
    holds: value => typeof value === 'object' && value !== null && Object.values(value).every(item => kind.holds(item)),
  })
}

/** The tag that a union's variant keeps and writes back; it never takes part in a comparison. */
export const tag = <const Tag extends string>(value: Tag) =>
  new Field<Tag, true>(text.kind, { omittable: true, fallback: value, comparison: 'none' })

const mapValues = <A, B>(values: Readonly<Record<string, A>>, change: (value: A) => B) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, change(value)]))
