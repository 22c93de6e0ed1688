import { equals, hashCodeOf } from './equality'
import type { Field, FieldInput, FieldOutput } from './field'
import { formatValue } from './format-value'
import { addToPath, ValidationError } from './validation-error'

/**
 * Creates the base class of an immutable record. Its fields define the type, the JSON parser and serializer, equality, and the text that is
 * logged:
 *
 *     export class Pocket extends record('Pocket', {
 *       id: string,
 *       accountCode: string.from('account_code'),
 *       balance: number.default(0),
 *       goal: nested(PocketGoal).optional(),
 *     }) {}
 *
 * The name is a parameter because the build minifies class names.
 */
export function record<const F extends Fields>(name: string, declaration: F): RecordClass<F> {
  const fields = Object.entries(declaration).map(([member, field]) => ({ member, field, key: field.key ?? member }))
  const requiredFields = fields.filter(({ field }) => !field.omittable)
  const fieldByKey = new Map(fields.map(entry => [entry.key, entry]))
  if (fieldByKey.size < fields.length) throw new Error(`Two fields of ${name} have the same JSON key`)

  class DeclaredRecord extends AnyRecord {
    static override readonly recordName = name
    static override readonly fields = fields

    constructor(values?: Record<string, unknown> & WithOriginalJson) {
      super()
      const members = membersOf(this)
      if (values?.[originalJson]) this[originalJson] = values[originalJson]
      for (const { member, field } of fields) members[member] = values?.[member] ?? field.fallback
    }

    // biome-ignore-start lint/complexity/noThisInStatic: `this` is the subclass on which `parse` is called
    static parse(json: unknown) {
      if (typeof json !== 'object' || json === null || Array.isArray(json))
        throw new ValidationError('an object', json).in(name)
      const source = json as Record<string, unknown> // checked above
      const parsed = fields.length > 12 ? copyTemplate(this) : new this()
      // biome-ignore-end lint/complexity/noThisInStatic: see above
      const members = membersOf(parsed)
      let current = ''
      try {
        // Loops over the JSON instead of the fields, because large records have dozens of fields and most are absent.
        for (const key in source) {
          const value = source[key]
          const entry = fieldByKey.get(key)
          if (!entry || value === undefined || value === null) continue
          current = entry.member
          const { codec } = entry.field
          const output = codec.parse(value)
          members[current] = output
          if (codec.isLossy?.(value))
            parsed[originalJson] = { ...parsed[originalJson], [current]: { output, json: value } }
        }
        for (const { member, field, key } of requiredFields) {
          current = member
          const value = source[key]
          if (value === undefined || value === null)
            throw new ValidationError(field.codec.expected, value, field.codec.missingMessage?.())
        }
      } catch (error) {
        throw addToPath(`${name}.${current}`, error)
      }
      return parsed
    }
  }
  // The constructor assigns the declared fields in a loop, which TypeScript can't see.
  return DeclaredRecord as unknown as RecordClass<F>
}

/** Creates a record with default values. For dozens of fields, copying a template is many times faster than the constructor. */
function copyTemplate(Class: new () => AnyRecord): AnyRecord {
  const template = templates.get(Class) ?? { ...new Class() }
  templates.set(Class, template)
  return Object.setPrototypeOf({ ...template }, Class.prototype)
}
const templates = new Map<unknown, object>()

/** The base class of all records. */
export abstract class AnyRecord {
  static readonly recordName: string = ''
  static readonly fields: readonly FieldEntry[] = []
  declare [originalJson]?: WithOriginalJson[typeof originalJson]

  /** True if the other value has the same class and equal fields. */
  equals(other: unknown): boolean {
    return equals(this, other)
  }

  hashCode(): number {
    return hashCodeOf(this)
  }

  /** Returns an object with the JSON keys of the fields. Absent values become null. */
  toJSON(): Record<string, unknown> {
    const json: Record<string, unknown> = {}
    for (const { member, field, key } of fieldsOf(this)) {
      const value = getFieldValue(this, member)
      const original = this[originalJson]?.[member]
      if (original && original.output === value) json[key] = original.json
      else json[key] = value === undefined ? null : (field.codec.serialize?.(value) ?? value)
    }
    return json
  }

  toString(): string {
    return formatValue(this)
  }

  /** Returns a copy with some fields changed. */
  with(changes: Partial<Omit<this, keyof AnyRecord>>): this {
    const Same = this.constructor as new (values: object) => this
    return new Same({ ...this, ...changes })
  }
}

/**
 * Holds the JSON of fields whose parser loses information: unknown enumeration values, and numbers with too many digits. Unless such a
 * field is changed, `toJSON` returns its original value. Object spread copies this property, so that changed copies have it, too.
 */
const originalJson = Symbol('original JSON')
interface WithOriginalJson {
  readonly [originalJson]?: Readonly<Record<string, { readonly output: unknown; readonly json: unknown }>>
}

export type Fields = Readonly<Record<string, Field<unknown, boolean>>>
interface FieldEntry {
  readonly member: string
  readonly field: Field<unknown, boolean>
  /** The field's name in JSON. */
  readonly key: string
}

export const fieldsOf = (value: AnyRecord) => (value.constructor as typeof AnyRecord).fields
export const recordNameOf = (value: AnyRecord) => (value.constructor as typeof AnyRecord).recordName
export const getFieldValue = (value: AnyRecord, member: string) => membersOf(value)[member]
/** Gives access to a record's fields by name. Only `record` may write to them, while it creates the record. */
const membersOf = (value: AnyRecord) => value as unknown as Record<string, unknown>

type Values<F extends Fields> = { readonly [K in keyof F]: FieldOutput<F[K]> }
type OmittableKeys<F extends Fields> = { [K in keyof F]: FieldInput<F[K]> extends 'omittable' ? K : never }[keyof F]
type Input<F extends Fields> = {
  readonly [K in Exclude<keyof F, OmittableKeys<F>>]: FieldOutput<F[K]>
} & { readonly [K in OmittableKeys<F>]?: FieldOutput<F[K]> }

export interface RecordClass<F extends Fields> {
  new (...values: Exclude<keyof F, OmittableKeys<F>> extends never ? [Input<F>?] : [Input<F>]): AnyRecord & Values<F>
  readonly recordName: string
  readonly fields: readonly FieldEntry[]
  /** Creates a record from parsed JSON. Throws a `ValidationError` with the path of the first invalid field. */
  parse<T>(this: new (...values: never[]) => T, json: unknown): T
}
