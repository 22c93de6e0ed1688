import { AnyRecord, fieldsOf, getFieldValue, recordNameOf } from './record'

/** Value equality of anything: records by class and fields, lists in order, plain objects in any order. */
export function equals(a: unknown, b: unknown): boolean {
  if (a === b) return true
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null)
    return Number.isNaN(a) && Number.isNaN(b)
  if (a.constructor !== b.constructor) return false
  // Both are of the same class from here on.
  if (a instanceof AnyRecord) return equalRecords(a, b as AnyRecord)
  if (Array.isArray(a))
    return a.length === (b as unknown[]).length && a.every((item, i) => equals(item, (b as unknown[])[i]))
  return isPlain(a) && equalMaps(a, b as Record<string, unknown>)
}

const equalRecords = (a: AnyRecord, b: AnyRecord) =>
  fieldsOf(a).every(({ member, field }) => {
    if (field.options.comparison === 'none') return true
    const [one, other] = [getFieldValue(a, member), getFieldValue(b, member)]
    return field.options.comparison === 'identity' ? one === other : equals(one, other)
  })

function equalMaps(a: Record<string, unknown>, b: Record<string, unknown>) {
  const keys = Object.keys(a)
  return keys.length === Object.keys(b).length && keys.every(key => Object.hasOwn(b, key) && equals(a[key], b[key]))
}

const isPlain = (value: object): value is Record<string, unknown> => {
  const prototype = Object.getPrototypeOf(value)
  return prototype === Object.prototype || prototype === null
}

/** A text that is the same for equal values and for no others: the key under which a query keeps its data. */
export function hashKey(value: unknown): string {
  if (typeof value === 'number' || typeof value === 'bigint') return String(value) // 0 and -0 are one number
  if (typeof value === 'function') return identityOf(value)
  if (typeof value !== 'object' || value === null) return value === undefined ? 'absent' : JSON.stringify(value)
  if (Array.isArray(value)) return `[${value.map(hashKey).join()}]`
  if (value instanceof AnyRecord) {
    const parts = fieldsOf(value)
      .filter(({ field }) => field.options.comparison !== 'none')
      .map(({ member, field }) => {
        const part = getFieldValue(value, member)
        return field.options.comparison === 'identity' && part instanceof Object ? identityOf(part) : hashKey(part)
      })
    return `${recordNameOf(value)}#${identityOf(value.constructor)}(${parts.join()})`
  }
  if (!isPlain(value)) return identityOf(value)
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

const identities = new WeakMap<object, string>()
function identityOf(value: object) {
  const known = identities.get(value)
  if (known) return known
  const identity = `@${++lastIdentity}`
  identities.set(value, identity)
  return identity
}
let lastIdentity = 0
