import { equals, hashCodeOf } from './equality'
import type { Field, FieldInput, FieldOutput } from './field'
import { formatValue } from './format-value'
import {
  asDictionary,
  type FieldEntry,
  fieldsOf,
  getFieldValue,
  originalJson,
  RecordBase,
  type WithOriginalJson,
} from './record-base'
import { addToPath, ValidationError } from './validation-error'

/**
 * Creates the base class of an immutable record, which parses, serializes and compares the declared fields:
 *
 *     export class Pocket extends record('Pocket', {
 *       id: string,
 *       accountCode: string.from('account_code'),
 *       balance: number.default(0),
 *       goal: nested(PocketGoal).optional(),
 *     }) {}
 *
 * The name is a parameter, because the build minifies class names.
 */
export function record<const F extends Fields, Base extends typeof AnyRecord = typeof AnyRecord>(
  recordName: string,
  declaration: F,
  /** A class with methods that several records share. */
  BaseClass?: Base,
): RecordClass<F, InstanceType<Base>> {
  const fields = Object.entries(declaration).map(([name, field]) => ({ name, field, key: field.key ?? name }))
  const requiredFields = fields.filter(({ field }) => !field.omittable)
  const fieldByKey = new Map(fields.map(entry => [entry.key, entry]))
  if (fieldByKey.size < fields.length) throw new Error(`Two fields of ${recordName} have the same JSON key`)

  const Parent: typeof AnyRecord = BaseClass ?? AnyRecord
  class DeclaredRecord extends Parent {
    static override readonly recordName = recordName
    static override readonly fields = fields

    constructor(values?: Record<string, unknown> & WithOriginalJson) {
      super()
      const ownFields = asDictionary(this)
      // Copies made by `record.with()` keep the original JSON of the parsed record.
      if (values?.[originalJson]) this[originalJson] = values[originalJson]
      for (const { name, field } of fields) ownFields[name] = values?.[name] ?? field.fallback
    }

    // biome-ignore-start lint/complexity/noThisInStatic: `this` is the subclass on which `parse` is called
    static parse(json: unknown) {
      if (typeof json !== 'object' || json === null || Array.isArray(json))
        throw new ValidationError('an object', json).withParent(recordName)
      const source = json as Record<string, unknown> // checked above
      const parsed = fields.length > 12 ? copyTemplate(this) : new this()
      // biome-ignore-end lint/complexity/noThisInStatic: see above
      const parsedFields = asDictionary(parsed)
      let currentField = ''
      try {
        // Loops over the JSON instead of the declared fields, because some records have dozens of fields that are mostly absent.
        for (const key in source) {
          const value = source[key]
          const entry = fieldByKey.get(key)
          if (!entry || value === undefined || value === null) continue
          currentField = entry.name
          const { codec } = entry.field
          const output = codec.parse(value)
          parsedFields[currentField] = output
          if (codec.isLossy?.(value))
            parsed[originalJson] = { ...parsed[originalJson], [currentField]: { output, json: value } }
        }
        for (const { name, field, key } of requiredFields) {
          currentField = name
          const value = source[key]
          if (value === undefined || value === null)
            throw new ValidationError(field.codec.expected, value, field.codec.missingMessage?.())
        }
      } catch (error) {
        throw addToPath(`${recordName}.${currentField}`, error)
      }
      return parsed
    }
  }
  // The constructor assigns the declared fields in a loop, which TypeScript can't see.
  return DeclaredRecord as unknown as RecordClass<F, InstanceType<Base>>
}

/** Creates a record with default values. Copying a template is much faster than calling the constructor. */
function copyTemplate(Class: new () => AnyRecord): AnyRecord {
  const template = templates.get(Class) ?? { ...new Class() }
  templates.set(Class, template)
  return Object.setPrototypeOf({ ...template }, Class.prototype)
}
const templates = new Map<unknown, object>()

export abstract class AnyRecord extends RecordBase {
  equals(other: unknown): boolean {
    return equals(this, other)
  }

  hashCode(): number {
    return hashCodeOf(this)
  }

  /** Returns an object with the JSON keys of the fields. Absent values become null. */
  toJSON(): Record<string, unknown> {
    const json: Record<string, unknown> = {}
    for (const { name, field, key } of fieldsOf(this)) {
      const value = getFieldValue(this, name)
      const original = this[originalJson]?.[name]
      if (original && original.output === value) json[key] = original.json
      else json[key] = value === undefined ? null : (field.codec.serialize?.(value) ?? value)
    }
    return json
  }

  override toString(): string {
    return formatValue(this)
  }

  /** Returns a copy with some fields changed. */
  with(changes: Partial<Omit<this, keyof AnyRecord>>): this {
    const Class = this.constructor as new (values: object) => this
    return new Class({ ...this, ...changes })
  }
}

export type Fields = Readonly<Record<string, Field<unknown, boolean>>>

type Values<F extends Fields> = { readonly [K in keyof F]: FieldOutput<F[K]> }
type OmittableKeys<F extends Fields> = { [K in keyof F]: FieldInput<F[K]> extends 'omittable' ? K : never }[keyof F]
type Input<F extends Fields> = {
  readonly [K in Exclude<keyof F, OmittableKeys<F>>]: FieldOutput<F[K]>
} & { readonly [K in OmittableKeys<F>]?: FieldOutput<F[K]> }

export interface RecordClass<F extends Fields, Base extends AnyRecord = AnyRecord> {
  new (...values: Exclude<keyof F, OmittableKeys<F>> extends never ? [Input<F>?] : [Input<F>]): Base & Values<F>
  readonly recordName: string
  readonly fields: readonly FieldEntry[]
  /** Creates a record from a JSON object. Throws a `ValidationError` with the path of the first invalid field. */
  parse<T>(this: new (...values: never[]) => T, json: unknown): T
}
