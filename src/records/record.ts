import { equals, hashCodeOf } from './equality'
import type { Field, FieldInput, FieldOutput } from './field'
import { formatValue } from './format-value'
import { addToPath, ValidationError } from './validation-error'

/**
 * An immutable record. One declaration gives its type, reader, writer, equality, hash code, text form and changed copy:
 *
 *     export class Pocket extends record('Pocket', {
 *       id: text,
 *       accountCode: text.from('account_code'),
 *       balance: real.or(0),
 *       goal: nested(PocketGoal).optional(),
 *     }) {}
 *
 * The name is given as text because a build shortens class names.
 */
export function record<const F extends Fields>(name: string, fields: F): RecordClass<F> {
  const plan = Object.entries(fields).map(([member, field]) => ({ member, field, key: field.key ?? member }))
  const needed = plan.filter(({ field }) => !field.omittable)
  const rowOfKey = new Map(plan.map(row => [row.key, row]))
  if (rowOfKey.size < plan.length) throw new Error(`Two members of ${name} have the same key`)

  class DeclaredRecord extends AnyRecord {
    static override readonly recordName = name
    static override readonly plan = plan

    constructor(values?: Record<string, unknown> & AsTheyCame) {
      super()
      const self = membersOf(this)
      if (values?.[originalJson]) this[originalJson] = values[originalJson]
      for (const { member, field } of plan) self[member] = values?.[member] ?? field.fallback
    }

    // biome-ignore-start lint/complexity/noThisInStatic: a declared class reads its own kind
    static parse(json: unknown) {
      if (typeof json !== 'object' || json === null || Array.isArray(json))
        throw new ValidationError('an object', json).in(name)
      const source = json as Record<string, unknown> // just checked
      const read = plan.length > 12 ? copyOfBlank(this) : new this()
      // biome-ignore-end lint/complexity/noThisInStatic: see above
      const self = membersOf(read)
      let place = ''
      try {
        // Only what is there: of dozens of members, most are absent.
        for (const key in source) {
          const found = source[key]
          const row = rowOfKey.get(key)
          if (!row || found === undefined || found === null) continue
          place = row.member
          const { codec } = row.field
          const value = codec.parse(found)
          self[place] = value
          if (codec.isLossy?.(found))
            read[originalJson] = { ...read[originalJson], [place]: { readAs: value, json: found } }
        }
        for (const { member, field, key } of needed) {
          place = member
          const found = source[key]
          if (found === undefined || found === null)
            throw new ValidationError(field.codec.expected, found, field.codec.missingMessage?.())
        }
      } catch (error) {
        throw addToPath(`${name}.${place}`, error)
      }
      return read
    }
  }
  // The class has the members that the fields name; TypeScript can't see that from the loop above.
  return DeclaredRecord as unknown as RecordClass<F>
}

/** With dozens of members, an object is copied many times faster than it is filled one by one. */
function copyOfBlank(Class: new () => AnyRecord): AnyRecord {
  const blank = blanks.get(Class) ?? { ...new Class() }
  blanks.set(Class, blank)
  return Object.setPrototypeOf({ ...blank }, Class.prototype)
}
const blanks = new Map<unknown, object>()

/** What every record can do. */
export abstract class AnyRecord {
  static readonly recordName: string = ''
  static readonly plan: Plan = []
  declare [originalJson]?: AsTheyCame[typeof originalJson]

  /** Equal when of the same class, with equal fields. A union's tag doesn't count. */
  equals(other: unknown): boolean {
    return equals(this, other)
  }

  hashCode(): number {
    return hashCodeOf(this)
  }

  /** The JSON object under the record's wire keys; an absent value is written as null. */
  toJSON(): Record<string, unknown> {
    const json: Record<string, unknown> = {}
    for (const { member, field, key } of fieldsOf(this)) {
      const value = getFieldValue(this, member)
      const other = this[originalJson]?.[member]
      if (other && other.readAs === value) json[key] = other.json
      else json[key] = value === undefined ? null : (field.codec.serialize?.(value) ?? value)
    }
    return json
  }

  toString(): string {
    return formatValue(this)
  }

  /** A copy with some members changed. */
  with(changes: Partial<Omit<this, keyof AnyRecord>>): this {
    const Same = this.constructor as new (values: object) => this
    return new Same({ ...this, ...changes })
  }
}

/**
 * What code has as another value: a text that an enumeration doesn't know, a number with too many digits. It is written back as it
 * came, also from a copy or from another record that is made of a spread of this one.
 */
const originalJson = Symbol('as they came')
interface AsTheyCame {
  readonly [originalJson]?: Readonly<Record<string, { readonly readAs: unknown; readonly json: unknown }>>
}

export type Fields = Readonly<Record<string, Field<unknown, boolean>>>
type Plan = readonly { readonly member: string; readonly field: Field<unknown, boolean>; readonly key: string }[]

export const fieldsOf = (value: AnyRecord) => (value.constructor as typeof AnyRecord).plan
export const recordNameOf = (value: AnyRecord) => (value.constructor as typeof AnyRecord).recordName
export const getFieldValue = (value: AnyRecord, member: string) => membersOf(value)[member]
/** A record's members by name: written only while it is made. */
const membersOf = (value: AnyRecord) => value as unknown as Record<string, unknown>

type Values<F extends Fields> = { readonly [K in keyof F]: FieldOutput<F[K]> }
type OmittableKeys<F extends Fields> = { [K in keyof F]: FieldInput<F[K]> extends 'omittable' ? K : never }[keyof F]
type Input<F extends Fields> = {
  readonly [K in Exclude<keyof F, OmittableKeys<F>>]: FieldOutput<F[K]>
} & { readonly [K in OmittableKeys<F>]?: FieldOutput<F[K]> }

export interface RecordClass<F extends Fields> {
  new (...values: Exclude<keyof F, OmittableKeys<F>> extends never ? [Input<F>?] : [Input<F>]): AnyRecord & Values<F>
  readonly recordName: string
  readonly plan: Plan
  /** Reads a decoded JSON object. A bad value gives an error that names the record, the field and what was found. */
  parse<T>(this: new (...values: never[]) => T, json: unknown): T
}
