import { fieldsOf, getFieldValue, getRecordName, RecordBase } from './record-base'

/** Compares two values deeply. Records are only equal if they have the same class. */
export function equals(a: unknown, b: unknown): boolean {
  if (a === b) return true
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null)
    return Number.isNaN(a) && Number.isNaN(b)
  if (a.constructor !== b.constructor) return false
  // The casts below are safe, because both values have the same class.
  if (a instanceof RecordBase) return equalRecords(a, b as RecordBase)
  if (Array.isArray(a))
    return a.length === (b as unknown[]).length && a.every((item, i) => equals(item, (b as unknown[])[i]))
  return isPlainObject(a) && equalObjects(a, b as Record<string, unknown>)
}

const equalRecords = (a: RecordBase, b: RecordBase) =>
  fieldsOf(a).every(({ name, field }) => {
    if (field.options.comparison === 'none') return true
    const [valueA, valueB] = [getFieldValue(a, name), getFieldValue(b, name)]
    return field.options.comparison === 'reference' ? valueA === valueB : equals(valueA, valueB)
  })

function equalObjects(a: Record<string, unknown>, b: Record<string, unknown>) {
  const keys = Object.keys(a)
  return keys.length === Object.keys(b).length && keys.every(key => Object.hasOwn(b, key) && equals(a[key], b[key]))
}

const isPlainObject = (value: object): value is Record<string, unknown> => {
  const prototype = Object.getPrototypeOf(value)
  return prototype === Object.prototype || prototype === null
}

/** Returns a string that is the same for equal values, and different for all others. Used as `queryKeyHashFn` of TanStack Query. */
export function hashKey(value: unknown): string {
  if (typeof value === 'number' || typeof value === 'bigint') return String(value) // so that 0 and -0 have the same key
  if (typeof value === 'function') return identityOf(value)
  if (typeof value !== 'object' || value === null) return value === undefined ? 'absent' : JSON.stringify(value)
  if (Array.isArray(value)) return `[${value.map(hashKey).join()}]`
  if (value instanceof RecordBase) {
    const fieldKeys = fieldsOf(value)
      .filter(({ field }) => field.options.comparison !== 'none')
      .map(({ name, field }) => {
        const fieldValue = getFieldValue(value, name)
        return field.options.comparison === 'reference' && fieldValue instanceof Object
          ? identityOf(fieldValue)
          : hashKey(fieldValue)
      })
    return `${getRecordName(value)}#${identityOf(value.constructor)}(${fieldKeys.join()})`
  }
  if (!isPlainObject(value)) return identityOf(value)
  return `{${Object.keys(value)
    .sort()
    .map(key => `${JSON.stringify(key)}:${hashKey(value[key])}`)
    .join()}}`
}

export function hashCodeOf(value: unknown): number {
  let hash = 0
  for (const character of hashKey(value)) hash = (Math.imul(hash, 31) + (character.codePointAt(0) ?? 0)) | 0
  return hash
}

/** Returns a unique id that stays the same for the object. */
function identityOf(value: object) {
  const existing = identities.get(value)
  if (existing) return existing
  const identity = `@${++lastIdentity}`
  identities.set(value, identity)
  return identity
}
const identities = new WeakMap<object, string>()
let lastIdentity = 0
