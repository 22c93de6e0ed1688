import type { Field } from './field'

/** A class with declared fields. `record.ts` extends it with methods such as `parse` and `equals`. */
export abstract class RecordBase {
  static readonly recordName: string = ''
  static readonly fields: readonly FieldEntry[] = []
  declare [originalJson]?: WithOriginalJson[typeof originalJson]
}

/** The key under which a record stores the original JSON of rounded or replaced values, so that `toJSON` can return them exactly. */
export const originalJson = Symbol('original JSON')
export interface WithOriginalJson {
  readonly [originalJson]?: Readonly<Record<string, { readonly output: unknown; readonly json: unknown }>>
}

export interface FieldEntry {
  readonly name: string
  readonly field: Field<unknown, boolean>
  /** The field's name in JSON. */
  readonly key: string
}

export const fieldsOf = (value: RecordBase) => (value.constructor as typeof RecordBase).fields
export const getRecordName = (value: RecordBase) => (value.constructor as typeof RecordBase).recordName
export const getFieldValue = (value: RecordBase, fieldName: string) => asDictionary(value)[fieldName]
/** Bypasses `readonly`. Only for the constructor and `parse`, because records are immutable. */
export const asDictionary = (value: RecordBase) => value as unknown as Record<string, unknown>
