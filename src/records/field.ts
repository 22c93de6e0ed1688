import type { Enumeration } from './enumeration'
import { addToPath, ValidationError } from './validation-error'

/** Describes a field of a record: its type, its key in JSON, and its default value. */
export class Field<T, Omittable extends boolean = false> {
  constructor(
    readonly codec: Codec<unknown>,
    readonly options: FieldOptions = {},
  ) {}

  // These properties exist only for the compiler: `FieldOutput` and `FieldInput` read their types.
  declare readonly type: T
  declare readonly input: Omittable extends true ? 'omittable' : 'required'

  /** Parses a standalone value, such as a response that is an array. */
  parse(json: unknown): T {
    return this.codec.parse(json) as T // the codec of a `Field<T>` returns a T
  }

  /** Sets the field's key in JSON, if it differs from the property name. */
  from(key: string): Field<T, Omittable> {
    return new Field(this.codec, { ...this.options, key })
  }

  /** Sets the value for a field that is missing or null in JSON. */
  default(fallback: T): Field<T, true> {
    return new Field(this.codec, { ...this.options, omittable: true, fallback })
  }

  optional(): Field<T | undefined, true> {
    return new Field(this.codec, { ...this.options, omittable: true })
  }

  comparedByReference(): Field<T, Omittable> {
    return new Field(this.codec, { ...this.options, comparison: 'reference' })
  }

  /** Sets the field's name in `toString()`, if it differs from the property name. */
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
  /** How `equals` treats the field: `reference` compares with `===`, `none` ignores it. Default: a deep comparison. */
  readonly comparison?: 'reference' | 'none'
}

export type FieldOutput<F> = F extends Field<infer T, boolean> ? T : never
export type FieldInput<F> = F extends { readonly input: infer I } ? I : never

/** Parses, serializes and formats one type of value. */
export interface Codec<T> {
  /** The expected type in error messages, such as "a number". */
  readonly expected: string
  parse(json: unknown): T
  /** Needed only if `JSON.stringify` doesn't handle the value correctly. */
  serialize?(value: T): unknown
  format?(value: T): string
  missingMessage?(): string
  /** True if the value is a valid result of `parse`. */
  is(value: unknown): boolean
  /** True if `parse` rounds or replaces the value. The record then serializes the original one. */
  isLossy?(json: unknown): boolean
}

/** Parses JSON. Record classes, unions and fields are schemas. */
export interface Schema {
  parse(json: unknown): unknown
  serialize?(value: never): unknown
  readonly variants?: Readonly<Record<string, Schema>>
}
/** The type of the values that a schema returns: `InferOutput<typeof Pocket>` is `Pocket`. */
export type InferOutput<S> = S extends abstract new (
  ...values: never[]
) => infer Instance
  ? Instance
  : S extends { parse(json: unknown): infer Value }
    ? Value
    : never

// The cast is safe, because a `Field<T>` only passes values of type T to its codec.
const createField = <T>(codec: Codec<T>) => new Field<T>(codec as Codec<unknown>)

/** Creates a codec for values that are the same in JSON and in code. */
const primitive = <T>(expected: string, isValid: (json: unknown) => boolean) => ({
  expected,
  parse(json: unknown) {
    if (!isValid(json)) throw new ValidationError(expected, json)
    return json as T // checked above
  },
  is: isValid,
})

export const string = createField(primitive<string>('a string', json => typeof json === 'string'))
/** The URL or name of a picture, an icon or a color. An empty string if it is missing, because the rest is still worth showing. */
export const decoration = string.default('')
/** A string that some backends send as a number. */
export const stringOrNumber = createField<string>({
  ...primitive('a string', json => typeof json === 'string'),
  parse: json =>
    typeof json === 'bigint' || (typeof json === 'number' && Math.abs(json) <= Number.MAX_SAFE_INTEGER)
      ? String(json)
      : (string.codec.parse(json) as string),
})
export const boolean = createField(primitive<boolean>('a boolean', json => typeof json === 'boolean'))

/** A numeric id. If it is too large for a JavaScript number, it becomes a bigint. */
export const numericId = createField(
  primitive<NumericId>('an integer', json => typeof json === 'bigint' || Number.isInteger(json)),
)
export type NumericId = number | bigint

/** Parses a bigint as a rounded number, because calculations need numbers. The record still serializes all digits. */
const roundBigInt = (codec: Codec<number>): Codec<number> => ({
  ...codec,
  parse: json => codec.parse(typeof json === 'bigint' ? Number(json) : json),
  isLossy: json => typeof json === 'bigint',
})
/** An integer for calculations. Use `numericId` for ids, which must not be rounded. */
export const integer = createField(roundBigInt(primitive('an integer', Number.isInteger)))
export const number = createField({ ...roundBigInt(primitive('a number', Number.isFinite)), format: formatDecimal })

/** Formats a number with at least one decimal place, such as "15.0". */
export function formatDecimal(value: number) {
  return Number.isInteger(value) ? value.toFixed(1) : String(value)
}

export const unknown = createField<unknown>({ expected: 'a value', parse: json => json, is: () => true })

export const nested = <R extends Schema>(schema: R) => lazy<InferOutput<R>>(() => schema)

/** Like `nested`, for a schema that refers to itself or is declared later in the file. */
export const lazy = <T>(getSchema: () => Schema) =>
  createField<T>({
    expected: 'an object',
    parse(json) {
      if (depth === maxDepth) throw new RangeError('The data is nested too deeply')
      depth++
      try {
        return getSchema().parse(json) as T // the caller declares the schema's type
      } finally {
        depth--
      }
    },
    serialize: value =>
      getSchema().serialize?.(value as never) ?? (value as { toJSON?(): unknown }).toJSON?.() ?? value,
    is: value => is(getSchema(), value),
  })

/** The maximum depth of nested records. Much deeper data would overflow the call stack when it is rendered. */
const maxDepth = 128
let depth = 0

/** True if the value is an instance of the record class, or another valid result of `schema.parse`. */
export function is(schema: Schema, value: unknown): boolean {
  if (typeof schema === 'function') return value instanceof schema
  if (schema instanceof Field) return schema.codec.is(value)
  return Object.values(schema.variants ?? {}).some(variant => is(variant, value))
}

export const picklist = <Member extends string>(enumeration: Enumeration<Member>) =>
  createField<Member>({
    expected: 'a string',
    parse: json => enumeration.parse(json),
    serialize: member => enumeration.serialize(member),
    format: member => enumeration.format(member),
    missingMessage: () => `A value must be provided. Supported values: ${enumeration.jsonValues.join(', ')}`,
    is: value => enumeration.members.some(member => member === value),
    isLossy: json => enumeration.find(String(json)) === undefined,
  })

export function array<T>({ codec }: Field<T>) {
  return createField<readonly T[]>({
    expected: 'an array',
    parse(json) {
      if (!Array.isArray(json)) throw new ValidationError('an array', json)
      const items: T[] = []
      try {
        for (const item of json) items.push(codec.parse(item) as T) // `codec` belongs to a `Field<T>`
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

/** An object with any keys. All values have the same type. */
export function dictionary<T>({ codec }: Field<T>) {
  return createField<Readonly<Record<string, T>>>({
    expected: 'an object',
    parse(json) {
      if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new ValidationError('an object', json)
      const values = { ...json } as Record<string, T> // correct after the loop below
      let key = ''
      try {
        for (key of Object.keys(values)) values[key] = codec.parse(values[key]) as T // `codec` belongs to a `Field<T>`
      } catch (error) {
        throw addToPath(key, error)
      }
      return values
    },
    serialize: codec.serialize && (values => mapValues(values, value => codec.serialize?.(value))),
    is: value => typeof value === 'object' && value !== null && Object.values(value).every(item => codec.is(item)),
  })
}

/** The tag that identifies a variant of a union, such as `literal('success')`. */
export const literal = <const Tag extends string>(value: Tag) =>
  new Field<Tag, true>(string.codec, { omittable: true, fallback: value, comparison: 'none' })

const mapValues = <A, B>(values: Readonly<Record<string, A>>, transform: (value: A) => B) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, transform(value)]))
